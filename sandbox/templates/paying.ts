import type { Params } from '@/templates/description/configuration';
import { findSavings, savingsOf } from '../bank/ledger';
import { writeMoney } from '../bank/money';
import { refuse } from '../bank/requests/refuse';
import { type JourneyVisit, orderOf, screen, sheetOf } from './describe';

/**
 * The last screen of a purchase. Its password button calls the order "pay". `priceOf` is set if nothing is paid today. `payee` tells what
 * is bought, if customers may want the same for others: after a lost answer, they are asked about the text of that button.
 */
export function paymentScreen(
  amount: number,
  facts: Record<string, string | false | undefined>,
  params: Params,
  terms: string,
  { priceOf, payee }: { priceOf?: string; payee?: string } = {},
) {
  const items = Object.entries({ ...facts, [priceOf ?? 'Total']: writeMoney(amount) }).flatMap(([title, value]) =>
    value ? { title, value } : [],
  );
  const bottomSheets = {
    card: { icon: 'credit-card', title: 'Em breve no cartão', text: 'Por enquanto, pague com o saldo da conta ou da poupança.' },
    terms: { title: 'Condições', text: terms },
  };
  return screen(
    'PaymentMode',
    'Pagamento',
    { listProps: { items }, bottomSheetKey: 'card', disclaimerText: 'O valor sai da <b>conta que você escolher</b>.' },
    {
      screenParams: { bottomSheets },
      footerParams: {
        type: {
          type: 'checkbox',
          name: 'aceite',
          label: 'Li e aceito as condições',
          linkLabel: 'Ler as condições',
          action: sheetOf('terms'),
        },
        passwordButton: {
          title: [priceOf ? 'Agendar' : 'Pagar', writeMoney(amount), payee && `para ${payee}`].filter(Boolean).join(' '),
          action: orderOf('pay', params),
        },
      },
    },
  );
}

/** The account that the customer chose on that screen. Only call this in a signed order. */
export function payingAccount(visit: JourneyVisit) {
  const { params, customer, password } = visit;
  if (!password || params.aceite !== true) throw refuse(422, 'Aceite as condições para continuar');
  if (params.paymentMode === 'CONTA_CORRENTE') return visit.account;
  const savings = params.paymentMode === 'POUPANCA' && (findSavings(customer, params.paymentCode) ?? savingsOf(customer)[0]);
  if (!savings) throw refuse(422, 'Escolha como pagar');
  return savings;
}
