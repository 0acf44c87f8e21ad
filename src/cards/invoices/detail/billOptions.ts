/*
 * Builds the menu of one invoice: its settings, its charges and, once it is no longer open, its
 * PDF. The entries screen uses the same download rule for its button.
 */
import { passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import type { MenuOption } from '@/ui-kit/overlays/KovListSheet';
import { type Bill, InvoiceSituation } from '../model';
import { shareBill } from './shareBill';

function openInterestAndTaxCharges({ numeroContaCartao, numeroSequencialFaturaContaCartao }: Bill, navigation: Navigation) {
  // The journey expects the invoice's sequence number under another name than the bill uses, hence
  // the renaming.
  const journey = journeyRecord({
    partnerName: 'cartoes',
    serviceName: 'encargos-fatura',
    entryPoint: 'tela-encargos-fatura',
    requestParams: { numeroContaCartao, numeroSequencialFaturamento: numeroSequencialFaturaContaCartao },
  });
  void open(journey, navigation);
}

export const showDownloadButton = (bill: Bill) => bill.codigoEstadoFatura !== InvoiceSituation.OPEN;

export const billOptions = (fatura: Bill, navigation: Navigation): MenuOption[] => [
  {
    title: 'Configurar Fatura',
    icon: 'gear',
    // The gate comes first: if it resolves to something falsy, `&&` stops and the settings aren't
    // opened.
    onPress: async () => (await passGate(navigation.navigate)) && navigation.navigate('BillSetUp', { fatura }),
  },
  { title: 'Encargos da Fatura', icon: 'mf-tarifas-e-impostos', onPress: () => openInterestAndTaxCharges(fatura, navigation) },
  ...(showDownloadButton(fatura) ? [{ title: 'Extrato PDF', icon: 'file-office-pdf', onPress: () => shareBill(fatura) }] : []),
];
