/** Distributes a whole number by weights without losing anything: the remainder goes to those who lost most by rounding. */
export function apportion(whole: number, weights: number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  if (!(total > 0)) return weights.map(() => 0);
  const exact = weights.map((weight) => (whole * weight) / total);
  const parts = exact.map(Math.floor);
  const left = whole - parts.reduce((sum, part) => sum + part, 0);
  const mostCut = parts.map((_, place) => place).sort((one, other) => exact[other] - parts[other] - (exact[one] - parts[one]));
  for (const place of mostCut.slice(0, left)) parts[place] += 1;
  return parts;
}
