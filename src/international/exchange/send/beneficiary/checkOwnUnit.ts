import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { validarContaKovEua } from '../operations';

/**
 * What the dossier says of an account at the unit in the United States. Nothing when nobody could check it, and false when
 * the customer would rather mend the number.
 */
export async function checkOwnUnit(numeroConta: string): Promise<string | undefined | false> {
  const answer = await run(
    () => validarContaKovEua({ numeroConta }),
    () => {},
  );
  if (!answer) return undefined;
  const isValid = answer.indicadorContaValida === true;
  const goesOn =
    isValid ||
    (await ask({
      title: 'Confira a conta',
      text: `Não encontramos a conta ${numeroConta} no Kov EUA. Se ela não existir, o dinheiro volta para você.`,
      yes: 'Continuar assim',
      no: 'Corrigir',
    }));
  return goesOn && JSON.stringify({ TLA: { ctKovaInvd: isValid ? 0 : 1 } });
}
