/** "1 dia", "3 dias". Without `many`, the plural ends in "s". */
export const countOf = (count: number, one: string, many = `${one}s`) =>
  `${count.toLocaleString('pt-BR')} ${count === 1 ? one : many}`;
