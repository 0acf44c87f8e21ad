import { BUNDLES } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { bankChanged } from '@/core/query';
import { journeyRecord } from '@/core/records';
import type { FinanceProps } from '../shared/leave';
import { participants, selectedOf } from './institutions';
import { knownBanks } from './store';

/** In this journey, the customer allows another bank to share data, or renews the consent. */
const CONSENT = journeyRecord({ partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt' });

/** Transfers money from the customer's account at another bank. */
export const bringMoney = { ...screenRecord('BrandSelection'), targetBundle: BUNDLES.CAMBIO, checkAuthorization: true };

/** The consent may be given in the other bank's app, which doesn't tell us about it. */
export function linkBank(navigation: Navigation) {
  const stop = navigation.addListener('focus', () => {
    stop();
    bankChanged();
  });
  void open(CONSENT, navigation);
}

/** Opens the list with the state of each connected bank. */
export function openSynchronization({ navigation, route }: FinanceProps) {
  const linked = knownBanks();
  navigation.navigate('LastBankSynchronization', {
    searchSynchronizationParam: {
      timestampSolicitacaoSincronizacao: linked?.timestamp ?? '',
      listaDadosInstituicaoFinanceira: participants(selectedOf(linked?.banks ?? [])),
    },
    previousRoute: route.name,
    isHomeStart: route.params.isHomeStart,
  });
}
