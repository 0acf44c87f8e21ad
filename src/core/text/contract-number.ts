/** Writes the number of a loan: "880001" as "000.880.001". */
export const writeContract = (number: string | number) =>
  String(number)
    .padStart(9, '0')
    .replace(/\B(?=(\d{3})+$)/g, '.');
