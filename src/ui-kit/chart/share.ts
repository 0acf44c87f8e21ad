/** How much of the whole a part is, in percent. Never outside the bar; nothing of nothing is nothing. */
export const shareOf = (part: number, whole: number) => percent((100 * part) / whole);

export const percent = (value: number) => Math.min(100, Math.max(0, value || 0));
