import { KovError } from '@/core/errors';
import { isYes } from '@/core/text';

/** How the bank's card and credit systems tell whether they have made a change. Even if they haven't, they answer with 200. */
export interface Effect {
  indicadorEfetivacaoTransacao?: string;
}

/** An answer without the indicator counts as success. The older systems put it under a root. */
export function checkEffect(
  { centralCartoesV2, ...answer }: Effect & { centralCartoesV2?: Effect },
  refusal = 'O banco não fez a alteração. Tente de novo mais tarde.',
) {
  const { indicadorEfetivacaoTransacao: effect } = { ...centralCartoesV2, ...answer };
  if (effect !== undefined && !isYes(effect)) throw new KovError(refusal, { nothingDone: true });
}
