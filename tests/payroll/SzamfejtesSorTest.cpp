#include "payroll/SzamfejtesSor.h"
#include <gtest/gtest.h>

TEST(SzamfejtesSor, ShowsWhatIsEarnedDeductedAndPaid)
{
    BJtype f;
    f.hanyadik = 3;
    f.brutto = 300'000; // with the sick pay
    f.tappenz = 20'000;
    f.kifizj = 12'000;
    f.nyugdd = 30'000;
    f.MNYP = 500;
    f.cskj_nyj = 1'000;
    f.egbiztd = 21'000;
    f.cskj_tegb = 200;
    f.cskj_pegb = 300;
    f.csalkedvjar_t = 1'500;
    f.MEPJD = 4'500;
    f.szjam = 45'000;
    f.szjak = 2'000;
    f.szjakem = 3'000;
    f.szjakek = 500;
    f.egyeble = 10'000;
    f.LevontEHO = 700;
    f.nettohoz = 5'000;
    f.EKHOalap = 112.5; // a fifth of it is 22,5
    f.szocado = 58'500;
    f.euszolg = 7'320;
    f.Szakk = 4'500;
    EXPECT_EQ(SzamfejtesSor(f, 2), "  3      312'000       29'500       20'500        4'500       43'500       10'700 "
                                   "     208'300         70'342                       ");
}

TEST(SzamfejtesSor, SimplifiedEmploymentShowsItsKindAndDays)
{
    BJtype f;
    f.hanyadik = 1;
    f.efjell = 3;
    f.efkezd = "05";
    f.efvege = "09";
    f.kifizj = 10'000;
    f.EFOdu = 1'000;
    f.EFOejsz = 200;
    f.EFOtulm = 300;
    f.EFOvas = 400;
    f.EFOfizun = 100;
    f.egyeble = 2'000;
    f.kozteher = 1'000;
    EXPECT_EQ(SzamfejtesSor(f, 2), "  1       12'000 06 Alkalmi munka (5 nap)                                   2'000 "
                                   "      10'000        1'000 02.05-02.09       ");
}
