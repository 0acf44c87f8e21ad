import { optional } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { validarContaKovEua } from '../operations';

/**
 * Checks an account at the branch in the United States, and returns the result for the order. Returns undefined if the check has
 * failed, and false if the customer wants to correct the number.
 */
export async function checkOwnUnit(numeroConta: string): Promise<string | undefined | false> {
  const isValid = await run(() => optional(validarContaKovEua({ numeroConta })));
  if (isValid === undefined) return undefined;
  const goesOn =
    isValid ||
    (await ask({
      title: 'Confira a conta',
      text: `Não encontramos a conta ${numeroConta} no Kov EUA. Se ela não existir, o dinheiro não chega a quem vai receber.`,
      yes: 'Continuar assim',
      no: 'Corrigir',
    }));
  return goesOn ? JSON.stringify({ TLA: { ctKovaInvd: isValid ? 0 : 1 } }) : false;
}
