import type { Reply } from '../bank/requests/letters';
import { drawSvg } from './draw';

/** The sandbox draws its pictures in SVG, which React Native can't show. So phones get them as PNG, like those of the real bank. */
export async function forPhones({ headers, text }: Reply): Promise<{ headers: Reply['headers']; text: string | Buffer }> {
  if (headers['Content-Type'].startsWith('image/svg')) {
    return { headers: { ...headers, 'Content-Type': 'image/png' }, text: Buffer.from(await drawSvg(text), 'base64') };
  }
  // Every second part is a drawing.
  const parts = text.split(/data:image\/svg\+xml,([^"\\]+)/);
  const shown = parts.map(async (part, place) =>
    place % 2 === 0 ? part : `data:image/png;base64,${await drawSvg(decodeURIComponent(part))}`,
  );
  return { headers, text: (await Promise.all(shown)).join('') };
}
