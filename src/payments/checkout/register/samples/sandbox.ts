/*
 * Makes the charges with which the checkout starts, all received by the bakery's first account.
 * The register asks for them when it first creates its list, numbers them by their place and notes
 * the payments in `paid`, whose money has already moved. Dates are counted from the bank's clock,
 * so each charge is active, overdue or expired whenever the sandbox starts. Only types are
 * imported from the register, because the register itself imports this function.
 */
import { DateUtil } from '@/core/date';
import type { Bank } from '@/sandbox';
import { PAYMENT_TYPE } from '../../shared/codes';
import type { NewCharge, Payment } from '../sandbox';

const { CARTAO, DEBITO, PARCELADO, PIX, BOLETO, PONTOS, PISP } = PAYMENT_TYPE;

/** The bakery's contracts. */
export const SAMPLE_COVENANTS = { shop: 310_245, orders: 310_246 };

/** Numbers of the charges below. */
export const SAMPLE_CHARGES = {
  everyWay: 1001,
  dueLater: 1002,
  overdue: 1003,
  openAmount: 1004,
  pixOnly: 1005,
  openFinanceOnly: 1006,
  expired: 1007,
  paid: 1008,
};

type Sample = NewCharge & { paid?: Pick<Payment, 'kind' | 'from' | 'amount' | 'date'>[] };

export function sampleCharges(bank: Bank): Sample[] {
  const { aurora, marina, bento } = bank.customers;
  const [account] = aurora.accounts;
  const inDays = (days: number) => DateUtil.addDays(bank.clock.now(), days);
  // With the default of 60 days, a charge made 20 days ago can be paid for 40 more, even if it is
  // overdue. `made(-400, 30)` ended 370 days ago, so that one has expired.
  const made = (days: number, lasts = 60) => ({
    receiver: { name: aurora.mainHolder.name, document: aurora.mainHolder.document, account },
    covenant: SAMPLE_COVENANTS.shop,
    createdAt: inDays(days),
    lastDay: inDays(days + lasts),
  });
  const dueIn = (days: number) => ({ day: inDays(days), interest: 1, fine: 2, discounts: [] });
  const debtor = ({ mainHolder: { name, document } }: typeof marina) => ({ name, document });

  // These payments are already in both statements.
  const [last, ...before] = account.entries
    .filter(({ description, date }) => description === 'Venda no débito' && date <= bank.startedOn)
    .flatMap(({ counterpart, amount, date }) => {
      // Entries whose counterpart is neither of these two customers are dropped. At least one has
      // to match, because the last sample takes its amount and debtor from `last`.
      const buyer = [marina, bento].find(({ mainHolder }) => mainHolder.name === counterpart);
      return buyer ? { kind: DEBITO, from: { account: buyer.accounts[0] }, amount, date } : [];
    })
    .slice(-5)
    .reverse();

  // The order matters: the first gets number 1001, the next 1002 and so on, and `SAMPLE_CHARGES`
  // has to agree.
  return [
    { ...made(-1), name: 'Cesta de café da manhã', amount: 18_000, kinds: [DEBITO, PIX, PISP, PONTOS, PARCELADO, CARTAO] },
    {
      ...made(-3),
      name: 'Bolo de casamento',
      amount: 64_000,
      kinds: [DEBITO, PIX, PISP, BOLETO, CARTAO],
      debtor: debtor(marina),
      due: {
        ...dueIn(12),
        discounts: [
          { until: inDays(3), amount: 4_000 },
          { until: inDays(8), amount: 2_000 },
        ],
      },
    },
    {
      ...made(-20),
      name: 'Pães do mês',
      amount: 21_500,
      kinds: [DEBITO, PIX, BOLETO, CARTAO],
      debtor: debtor(marina),
      due: dueIn(-5),
    },
    { ...made(-70, 400), name: 'Conta do balcão', amount: 0, kinds: [DEBITO, PIX], paid: before.reverse() },
    { ...made(-6), name: 'Panetone artesanal', amount: 5_990, kinds: [PIX] },
    { ...made(-8), name: 'Curso de fermentação natural', amount: 35_000, kinds: [PISP] },
    { ...made(-400, 30), name: 'Ceia de fim de ano', amount: 42_000, kinds: [DEBITO, PIX, CARTAO] },
    {
      ...made(-15),
      name: 'Encomenda de salgados',
      amount: last.amount,
      kinds: [DEBITO, PIX],
      debtor: debtor(last.from.account.owner),
      due: dueIn(2),
      paid: [last],
    },
  ];
}
