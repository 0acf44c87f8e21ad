import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { bankChanged, fetchAnswer, useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { useChosen } from '@/journeys/asking/useChosen';
import { type Covenant, postCovenantList } from './operations';

/** Number of the selected contract. By default it is the first one. */
const picked = scopedStore<number | undefined>('session', () => undefined);

const currentOf = (covenants: Covenant[], number?: number): Covenant | undefined =>
  covenants.find(({ numeroConvenio }) => numeroConvenio === number) ?? covenants[0];

export function useCovenants() {
  const query = useAnswer(postCovenantList);
  const number = picked();
  return { query, current: query.data && currentOf(query.data, number) };
}

export const covenantId = ({ numeroConvenio }: Covenant) => String(numeroConvenio);

/** A new charge has a contract of its `own`, because the customer may use another one above it. At first it's the current one. */
export function useOwnCovenant(own?: number) {
  const { query, current } = useCovenants();
  const [covenant, choose] = useChosen(query.data, covenantId, { suggested: current, earlier: own ? String(own) : undefined });
  return { query, covenant, choose };
}

export const covenantOptions = (covenants: Covenant[]) =>
  covenants.map((covenant) => ({
    id: covenantId(covenant),
    label: covenant.nomeConvenio,
    description: `Convênio ${covenant.numeroConvenio}`,
  }));

/** The contract that is currently used. */
export async function getCurrentCovenant(): Promise<Covenant> {
  const current = currentOf(await fetchAnswer(postCovenantList), picked.getState());
  if (!current)
    throw new KovError('Você ainda não tem cadastro no Kov Pay. Faça o seu pelo menu, em Kov Pay.', { nothingDone: true });
  return current;
}

export function pickCovenant({ numeroConvenio }: Pick<Covenant, 'numeroConvenio'>) {
  picked.setState(numeroConvenio, true);
  // Everything on the recipient's screens belongs to the previous contract.
  bankChanged();
}

export interface PreferenceParams {
  selectedCovenant?: Covenant;
  covenantNumber?: number;
  covenantName?: string;
  /** Passed by a new charge, which has a contract of its own. */
  onSelectCovenant?(covenant: Covenant): void;
}

export const openPreferences = (
  navigation: Navigation,
  covenant: Covenant,
  onSelectCovenant?: PreferenceParams['onSelectCovenant'],
) =>
  navigation.navigate('PreferencesKovPay', {
    selectedCovenant: covenant,
    covenantNumber: covenant.numeroConvenio,
    covenantName: covenant.nomeConvenio,
    onSelectCovenant,
  } satisfies PreferenceParams);
