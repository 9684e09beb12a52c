#pragma once

class QHBoxLayout;
class QVBoxLayout;
class QWidget;

// Fits a window to the screen before it is shown: no smaller than its content, it would have its buttons below the edge
// of a small one. `lap` is the layout of its content, `gombok` the row of buttons at the end of it, and `alatta` the
// window below, if there is one.
void beferjen(QWidget &ablak, QVBoxLayout *lap, QHBoxLayout *gombok, const QWidget *alatta);
