#pragma once
#include "platform/Smtp.h"
#include "store/rekordok/EMCtype.h"

#include <functional>

// The company's mail settings with readable texts; in the file they are scrambled.
EMCtype LevelBeallitasok();
// `ellenoriz` gets the settings as they are stored now, and throws when they must not be written over.
void LevelBeallitasokTarolasa(
    const EMCtype &beallitasok, const std::function<void(const EMCtype &tarolt)> &ellenoriz = [](const EMCtype &) {});

// The server of the public mail provider that most small companies use.
QString LevelSzolgaltatoSmtp();
inline constexpr int LEVEL_SZOLGALTATO_PORT = 587;

// The account that mails the payslips, and in whose name.
struct LevelFiok {
    SmtpFiok smtp;
    LevelCim felado;
};
LevelFiok BerlapLevelFiok();
