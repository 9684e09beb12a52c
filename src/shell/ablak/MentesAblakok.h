#pragma once

// Gives the backups what they need of this folder's windows: those that mail a package, and the system information.
void MentesAblakok();
