import { expect, test } from 'vitest';
import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { orNone } from './orNone';

test.each([
  [undefined, true],
  ['Nenhum lançamento encontrado no período', true],
  ['Cliente não possui chaves no momento', true],
  // Some servers give this advice after every refusal.
  ['Nenhum lançamento encontrado. Tente novamente mais tarde.', true],
  ['Sistema em manutenção até as 6h', false],
  ['SISTEMA EM MANUTENCAO', false],
  ['Serviço temporariamente indisponível', false],
  ['O Pix está indisponível no momento', false],
  ['Não foi possível consultar. Tente mais tarde.', false],
])('whether a refusal means that there is none: %s', async (bankText, isNone) => {
  const refusal = new KovError(bankText ?? GENERAL_ERROR_MESSAGE, { bankText, nothingDone: true });
  const asked = orNone(Promise.reject(refusal), () => 'none');
  await (isNone ? expect(asked).resolves.toBe('none') : expect(asked).rejects.toBe(refusal));
});
