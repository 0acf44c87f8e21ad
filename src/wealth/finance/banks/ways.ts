import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { refreshFigures } from '../shared/cache';
import type { ScreenProps } from '../shared/leave';
import { participants, selectedOf } from './institutions';
import { knownBanks, reloadLinkedBanks } from './store';

/** The journey in which the customer lets another bank share its data, for the first time or again. */
const CONSENT = journeyRecord({ partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt' });

/** The bank fetches money from the customer's account elsewhere. */
const BRING_MONEY = {
  type: NavigationTypes.SCREEN,
  target: 'BrandSelection',
  targetBundle: BUNDLES.CAMBIO,
  checkAuthorization: true,
};

export const bringMoney = (navigation: Navigation) => void open(BRING_MONEY, navigation);

/** The journey doesn't tell how it has ended, so all is asked for again when the customer is back. */
export function linkBank(navigation: Navigation) {
  const stop = navigation.addListener('focus', () => {
    stop();
    void reloadLinkedBanks();
    void refreshFigures();
  });
  void open(CONSENT, navigation);
}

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
