import { BUNDLES } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { APPLICATION_FLUX_TYPE, FLUX_NAVIGATION_PARAM_NAME, type Flux, KEY_SCREENS } from './constants';
import { getUserKeys } from './operations';
import { useClientKeys } from './queries';
import { needsCustomer } from './status';

const loadOwnKeys = () => getUserKeys({ pjLogado: KovUser.isPJ() });

/** The keys with which the customer can be paid. */
export const useOwnKeys = () => useAnswer(loadOwnKeys);

/** How many keys the customer has, in any state, and how many of them need something. Undefined until they have been loaded. */
export function useKeyCounts() {
  const keys = useClientKeys().data?.keys;
  return { keyCount: keys?.length, keysToDo: keys?.filter(needsCustomer).length };
}

/**
 * Starts the registration of a key. At the end the customer returns to the list of keys or, if that isn't open, to the current
 * screen.
 */
export const goToRegistrationFlux = (navigation: Navigation, flux: Flux = APPLICATION_FLUX_TYPE.INCLUDE) =>
  navigation.navigate(KEY_SCREENS.DICT_ACCOUNT_SELECTION, { [FLUX_NAVIGATION_PARAM_NAME]: flux });

/** Opens the registration of a key from another bundle. */
export const openKeyRegistration = () => open({ ...screenRecord(KEY_SCREENS.DICT_ACCOUNT_SELECTION), targetBundle: BUNDLES.PIX });

const buttons = { yes: 'CADASTRAR', no: 'AGORA NÃO' };

const offers = {
  charge: () =>
    ask({
      title: 'Vamos cadastrar uma chave Pix no Kov?',
      text: 'Para fazer uma cobrança é necessário ter uma chave Pix. Quer cadastrar agora?',
      icon: 'interface-alert-circle',
      ...buttons,
    }),
  requestMoney: () =>
    ask({
      lead: 'Pedir dinheiro',
      title: 'Para pedir dinheiro você precisa cadastrar uma chave Pix.',
      text: 'Ela pode ser um número de telefone, e-mail, CPF ou chave aleatória.',
      ...buttons,
    }),
};

/** Why the key is needed. */
export type Purpose = keyof typeof offers;

/** Offers to register a key. Returns whether the customer accepted. */
export async function offerRegistration(purpose: Purpose, navigation: Navigation) {
  const isWanted = await offers[purpose]();
  if (isWanted) goToRegistrationFlux(navigation);
  return isWanted;
}
