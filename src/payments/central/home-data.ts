import type { CentralItem } from '@/base';
import type { Given, ScreenFor, ScreenName } from '@/core/navigation';

/** The payment central has its own numbers for the kinds of target. */
export const NavigationTypes = { REACT: 1, RENDER: 2, BUNDLE: 3, OSTREL: 4, NATIVE_SCREEN: 5, FINANCIAL: 6 } as const;

/** Names of the screen's parts for analytics. */
export const regionID = {
  balance: 'balance',
  quickAccess: 'acessos_rapidos',
  automaticDebit: 'debito_automatico',
  installment: 'agenda_boletos',
  payment: 'gerenciar_pagamentos',
} as const;

export interface RegionItem {
  id: string;
  description: string;
  icon?: string;
  screen: CentralItem;
}

/** The bank's published shortcuts have their target in `url`, the application's own in `screen`. */
export interface Shortcut {
  id: string;
  title: string;
  icon: string;
  url?: CentralItem;
  screen?: CentralItem;
}

export interface HomeData {
  balance: { receipt: { screen: CentralItem }; future: { screen: CentralItem } };
  quickAccess: Shortcut[];
  /** `more` is hidden below `moreTitle` until it is expanded. */
  automaticDebit: { title: string; items: RegionItem[]; moreTitle: string; more: RegionItem[] };
  installment: RegionItem[];
  payment: { title: string; items: RegionItem[] };
}

const screen = <Name extends ScreenName>(target: Name, ...[params]: Given<Name>) => ({
  type: NavigationTypes.REACT,
  target,
  params,
});
const paying = (target: ScreenFor) => ({ type: NavigationTypes.FINANCIAL, target });
const native = (target: string) => ({ type: NavigationTypes.RENDER, target });
const futureEntries = screen('AccountStatementEntry', { showsFuture: true });

/** Used until the bank publishes something else. */
// biome-ignore format: one item a line
export const defaultHomeData: HomeData = {
  balance: { receipt: { screen: screen('Balance') }, future: { screen: futureEntries } },
  quickAccess: [
    { id: 'boleto', title: 'Pagar boleto', icon: 'barcode', screen: paying('Payment') },
    { id: 'pix', title: 'Fazer um Pix', icon: 'fin-pix', screen: paying('PixPaymentCentral') },
    { id: 'transferencia', title: 'Transferir', icon: 'data-transfer', screen: paying('TransferCentralScreen') },
    { id: 'qr_code', title: 'Ler QR Code', icon: 'qr-code-reader', screen: paying('PixReadQRCode') },
    { id: 'fatura', title: 'Fatura do cartão', icon: 'credit-card', screen: screen('CardTimeline') },
    { id: 'pagar_ou_receber', title: 'Pagar ou receber', icon: 'pagar-receber', screen: paying('PayOrReceiveInitial') },
    { id: 'extrato', title: 'Extrato', icon: 'item-receive-details', screen: screen('AccountStatementEntry') },
  ],
  automaticDebit: {
    title: 'Débito automático',
    items: [
      { id: 'cadastrar', description: 'Cadastrar uma conta', icon: 'add-circle', screen: { ...native('tela/DebitoAutomatico/cadastro'), checkAuthorization: true } },
      { id: 'consultar', description: 'Contas cadastradas', icon: 'calendar-sync', screen: native('tela/DebitoAutomatico/consulta') },
    ],
    moreTitle: 'Alterar um débito',
    more: [
      { id: 'suspender', description: 'Suspender o próximo débito', screen: native('tela/DebitoAutomatico/suspensao') },
      { id: 'cancelar', description: 'Cancelar um cadastro', screen: native('tela/DebitoAutomatico/cancelamento') },
    ],
  },
  installment: [
    { id: 'boletos_a_pagar', description: 'Boletos a pagar', icon: 'calendar-dollar', screen: screen('BillSchedule') },
    { id: 'proximos_debitos', description: 'Boletos agendados', icon: 'calendar', screen: screen('BillSchedule', { tipo: 'agendados' }) },
  ],
  payment: {
    title: 'Gerenciar pagamentos',
    items: [
      { id: 'agendamentos', description: 'Agendamentos', icon: 'calendar', screen: futureEntries },
      { id: 'comprovantes', description: 'Comprovantes no extrato', icon: 'file-check', screen: screen('AccountStatementEntry') },
    ],
  },
};
