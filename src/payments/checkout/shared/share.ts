/*
 * Words a charge as a Portuguese message ending in its payment link, leaving out details that are
 * absent.
 */
import { inReais } from '@/core/text';

/** `value` is in reais. */
export function shareUrlMessage(nickname: string | undefined, description: string | undefined, link: string, value?: number) {
  // An amount of 0 is dropped like a missing one.
  const what = [value && `de ${inReais(value)}`, description && `(${description})`].filter(Boolean).join(' ');
  return `${nickname ? `${nickname} enviou` : 'Você recebeu'} uma cobrança${what && ` ${what}`}. Para pagar, acesse: ${link}`;
}
