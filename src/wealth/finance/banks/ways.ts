import { BUNDLES, DynamicRoutes } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import type { ScreenProps } from '../shared/leave';
import { participants, selectedOf } from './institutions';
import { knownBanks } from './store';

/** The journey in which the customer lets another bank share its data, for the first time or again. */
export const CONSENT = journeyRecord({ partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt' });

/** The bank fetches money from the customer's account elsewhere. */
export const BRING_MONEY = {
  type: NavigationTypes.SCREEN,
  target: 'BrandSelection',
  targetBundle: BUNDLES.CAMBIO,
  checkAuthorization: true,
};

/** Another bundle has a screen of that name too. */
export const canBringMoney = () => DynamicRoutes.isBundleBusiness(BUNDLES.CAMBIO);

export const linkBank = (navigation: Navigation) => void open(CONSENT, navigation);

/** To the state of each linked bank. */
export function openSynchronization({ navigation, route }: ScreenProps) {
  const linked = knownBanks();
  navigation.navigate('LastBankSynchronization', {
    searchSynchronizationParam: {
      timestampSolicitacaoSincronizacao: linked?.timestamp ?? '',
      listaDadosInstituicaoFinanceira: participants(selectedOf(linked?.banks ?? [])),
    },
    previousRoute: route.name,
    isHomeStart: route.params?.isHomeStart,
  });
}
