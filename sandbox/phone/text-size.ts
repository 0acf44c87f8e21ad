/** A rough estimate of a text's size: each letter is half as wide as it's high. */
export function textSize(text: string, fontSize: number, maxWidth: number) {
  const lines = text.split('\n').map((line) => Math.max(1, Math.ceil((line.length * fontSize) / 2 / maxWidth)));
  const longest = Math.max(...text.split('\n').map((line) => line.length));
  return {
    width: Math.min(maxWidth, (longest * fontSize) / 2),
    height: lines.reduce((sum, count) => sum + count, 0) * fontSize * 1.3,
  };
}
