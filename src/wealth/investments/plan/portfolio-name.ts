/** Continues numbering after the highest number that the customer has ever used. */
export function nextPortfolioName(names: (string | undefined)[]): string {
  const numbers = names.map((name) => Number(/carteira sugerida (\d+)/i.exec(name ?? '')?.[1] ?? 0));
  return `CARTEIRA SUGERIDA ${Math.max(0, ...numbers) + 1}`;
}
