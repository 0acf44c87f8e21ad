/*
 * Feeds `targetOfLink` plain strings, JSON text with either kind of quotes, a ready record and a
 * missing link, and pairs each with the navigation record it should give, or undefined.
 */
import { expect, test } from 'vitest';
import { targetOfLink } from './targetOfLink';

test.each<[unknown, object | undefined]>([
  ['tela/Pix/entrada', { type: 2, target: 'tela/Pix/entrada' }],
  ['https://kovara.com.br', { target: 'https://kovara.com.br' }],
  ['{"url":"https://kovara.com.br"}', { target: 'https://kovara.com.br', loginRequired: false }],
  ['{"opr":"pix","value":1}', { target: 'pix', params: { value: 1 } }],
  ['{"type":1,"target":"Balance"}', { type: 1, target: 'Balance' }],
  ["{'type':1,'target':'Balance'}", { type: 1, target: 'Balance' }],
  [
    { type: 1, target: 'Balance' },
    { type: 1, target: 'Balance' },
  ],
  ['http://kovara.com.br', undefined],
  ['{}', undefined],
  [undefined, undefined],
])('the link %j in a campaign', (link, target) => {
  // `toMatchObject` compares only the listed properties, so a row can leave out `type` or
  // `loginRequired`.
  if (target) expect(targetOfLink(link)).toMatchObject(target);
  else expect(targetOfLink(link)).toBeUndefined();
});
