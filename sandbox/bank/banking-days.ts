/** The national holidays, as month and day. */
const HOLIDAYS = ['1/1', '4/21', '5/1', '9/7', '10/12', '11/2', '11/15', '11/20', '12/25'];
/** Carnival, Good Friday and Corpus Christi, in days after Easter. */
const AROUND_EASTER = [-48, -47, -2, 60];

/** Gauss's rule, which holds until 2099. */
function easterOf(year: number): Date {
  const moon = (19 * (year % 19) + 24) % 30;
  const sunday = (2 * (year % 4) + 4 * (year % 7) + 6 * moon + 5) % 7;
  const isLate = sunday === 6 && (moon === 29 || (moon === 28 && year % 19 > 10));
  return new Date(year, 2, 22 + moon + sunday - (isLate ? 7 : 0));
}

function isHoliday(date: Date): boolean {
  if (HOLIDAYS.includes(`${date.getMonth() + 1}/${date.getDate()}`)) return true;
  const easter = easterOf(date.getFullYear());
  return AROUND_EASTER.some((days) => {
    const holiday = new Date(easter);
    holiday.setDate(easter.getDate() + days);
    return holiday.toDateString() === date.toDateString();
  });
}

export const isBankingDay = (date: Date): boolean => date.getDay() % 6 !== 0 && !isHoliday(date);
