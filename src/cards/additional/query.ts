import { optional } from '@/core/query';
import { CardGroup } from '../codes';
import { toCard, withoutSecrets } from '../store';
import { getAnnuity, requestAdditionalCards } from './operations';

/**
 * The cards are shown even if their price can't be loaded. An order waits for it. `card` accepts the same commands as the holder's
 * own card.
 */
export async function findAdditionalCards(account: { numeroContaCartao: number }) {
  const [annuity, records] = await Promise.all([optional(getAnnuity(account)), requestAdditionalCards(account)]);
  const additionalCards = records.map((record) => {
    const { numeroPlastico } = record;
    const plastic = { codigoModalidadeCartao: 0, ...record, numeroPlastico: numeroPlastico ?? '' };
    return { ...withoutSecrets(record), card: numeroPlastico ? toCard(plastic, account, CardGroup.DIGITAL) : undefined };
  });
  return { annuity, additionalCards };
}

/** For `changeCard`: the list of all cards doesn't contain them. */
export const listAdditional = async (account: { numeroContaCartao: number }) =>
  (await findAdditionalCards(account)).additionalCards.flatMap(({ card }) => card ?? []);
