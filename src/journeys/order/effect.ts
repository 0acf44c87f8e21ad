import { KovError } from '@/core/errors';
import { isYes } from '@/core/text';

/** How the bank's card and credit systems tell whether they have made a change. Even if they haven't, they answer with 200. */
export interface Effect {
  indicadorEfetivacaoTransacao?: string;
}

/** An answer without the indicator counts as success. The older systems put it under a root. */
export const noEffectIn = ({
  centralCartoesV2,
  indicadorEfetivacaoTransacao: effect = centralCartoesV2?.indicadorEfetivacaoTransacao,
}: Effect & { centralCartoesV2?: Effect }) =>
  effect === undefined || isYes(effect) ? undefined : new KovError('O banco não fez a alteração. Tente de novo mais tarde.');
