/*
 * Builds the charges that the register starts with, as partial records that the register completes
 * with defaults. Ids follow from the place in the returned list, so inserting an entry in the
 * middle changes the ids, codes and default identifications of all that come after it. Dates are
 * relative to the bank's clock. Nothing here passes the duplicate check of `issue`, so
 * identifications given by hand must be unique for each payee.
 */
import { DateUtil } from '@/core/date';
import type { Bank } from '@/sandbox';
import { asPerson, strangers } from '../../shared/sandbox';
import { OPERATION_TYPE } from '../../shared/tables';
import { YOUTH_MARK } from '../operations';
import type { Due, NewCharge } from '../record/sandbox';

const { REQUEST_CHANGE_QR_CODE, REQUEST_WITHDRAWAL_QR_CODE } = OPERATION_TYPE;

export function sampleCharges(bank: Bank): NewCharge[] {
  const { marina, aurora, lia, bento } = bank.customers;
  const inDays = (days: number) => DateUtil.addDays(bank.clock.now(), days);
  // `more` is spread last and can replace any of these terms, including the last day.
  const dueIn = (days: number, more?: Partial<Due>): Due => ({
    day: inDays(days),
    lastDay: inDays(days + 30),
    interest: 1,
    fine: 2,
    discounts: [],
    rebate: 0,
    ...more,
  });
  // Open for one day: `made(-12)` expired eleven days ago. Entries that need longer set
  // `expiresAt` after this spread.
  const made = (days: number) => ({ createdAt: inDays(days), expiresAt: inDays(days + 1) });
  // Everybody can try these codes, so they can be paid any number of times.
  const market = { payee: strangers[3], createdAt: inDays(-3), isSingle: false };
  const [own, shop, daughter, friend] = [marina, aurora, lia, bento].map(({ accounts }) => ({
    payee: asPerson(bank, accounts[0]),
  }));
  // Some past payments of the sample customers belong to a charge.
  const paid = bank.pastPix.flatMap(({ charge, to, amount, date, endToEndId }): NewCharge[] => {
    // Past payments without a charge, or whose receiver is only a string, yield no entry.
    if (!charge || typeof to === 'string') return [];
    const times = { createdAt: date, expiresAt: DateUtil.addDays(date, 1) };
    // `paidAt` makes the payment count, so this single charge is paid from the start.
    return [{ ...times, payee: asPerson(bank, to), name: charge.name, amount, payments: [{ endToEndId, amount, paidAt: date }] }];
  });

  // An amount of 0 also leaves the amount open to the payer. The charge of 118_040, at three days
  // late, costs a fine of 2_361 and interest of 118, in total 120_519.
  return [
    { ...market, amount: 8_732, details: [['PEDIDO', '4711']] },
    { ...market, amount: 25_000, name: 'Cesta de Natal', due: dueIn(10, { discounts: [{ until: inDays(9), amount: 1_250 }] }) },
    { ...market, amount: 118_040, due: dueIn(-3) },
    { ...market, amount: 3_550, kind: REQUEST_CHANGE_QR_CODE },
    { ...market, amount: 0, kind: REQUEST_WITHDRAWAL_QR_CODE },

    { ...own, ...made(-2), expiresAt: inDays(20), name: 'Vaquinha do churrasco', amount: 0, isSingle: false },
    { ...own, ...made(-12), name: 'Bicicleta usada', amount: 65_000 },
    { ...own, ...made(-41), name: 'Ingresso do show', amount: 18_050, isArchived: true },
    { ...own, ...made(-130), name: 'Livros de arquitetura', amount: 9_000 },

    { ...shop, createdAt: inDays(-30), name: 'Saque no caixa', amount: 0, kind: REQUEST_WITHDRAWAL_QR_CODE, isSingle: false },
    {
      ...shop,
      createdAt: inDays(-4),
      name: 'Encomendas do mês',
      amount: 34_000,
      conciliation: 'PEDIDO2207',
      debtor: { document: marina.mainHolder.document },
      due: dueIn(12, {
        discounts: [
          { until: inDays(3), amount: 2_000 },
          { until: inDays(8), amount: 1_000 },
        ],
      }),
    },

    {
      ...friend,
      ...made(-1),
      expiresAt: inDays(6),
      name: 'Jantar de sábado',
      amount: 8_650,
      debtor: { document: marina.mainHolder.document },
    },
    {
      ...daughter,
      ...made(0),
      name: 'Estojo de canetas',
      amount: 3_290,
      isAmountOpen: true,
      conciliation: `${YOUTH_MARK}1`,
      debtor: { document: marina.mainHolder.document },
    },
    ...paid,
  ];
}
