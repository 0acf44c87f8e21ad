/** "1 boleto", "3 boletos". */
export const countSlips = (count: number) => `${count} ${count === 1 ? 'boleto' : 'boletos'}`;

export const limitText = (text: string, limit: number) => (text.length > limit ? `${text.slice(0, limit - 1).trimEnd()}…` : text);
