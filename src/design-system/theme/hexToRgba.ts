/**
 * Splits a hex colour into decimal channels; "#abc" is first doubled to "#aabbcc", giving 170,
 * 187, 204.
 */
export function hexToRgba(hex: string, alpha = 1): string {
  if (!/^#([0-9a-f]{3}|[0-9a-f]{6})$/i.test(hex)) throw new Error('Bad Hex');
  const digits = hex.length === 4 ? hex.replace(/[0-9a-f]/gi, '$&$&') : hex;
  const colour = Number.parseInt(digits.slice(1), 16);
  return `rgba(${colour >> 16},${(colour >> 8) & 255},${colour & 255},${alpha})`;
}
