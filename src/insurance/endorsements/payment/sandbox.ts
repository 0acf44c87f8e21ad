/*
 * Answers the two payment method requests in the sandbox bank. `waysToPay` is the single source
 * for both: the list shows its rows without their `payer`, and the change looks the chosen row up
 * again and hands its `payer` to the bank. What can't be listed can therefore not be chosen
 * either.
 */
import {
  type Account,
  ANY,
  type Answer,
  accountName,
  answer,
  type Bank,
  type Customer,
  dayText,
  offeredCards,
  openDues,
  type Payer,
  type Policy,
  refuse,
} from '@/sandbox';
import { findPaidPolicy, payersOf } from '../../policies/sandbox';
import { done } from '../sandbox';
import { listEndorsementPaymentMethods, updateEndorsementPaymentMethod } from './operations';

function waysToPay({ bank, customer }: { bank: Bank; customer: Customer }, { payments }: Policy) {
  const { accounts, cards, savings } = payersOf(customer);
  const offered = offeredCards({ bank, customer });
  // Takes code and name first and returns the mapper, so current accounts (1) and savings accounts
  // (14) share one row shape.
  const debit = (code: number, name: string) => (account: Account) => ({
    id: accountName(account), // a savings account has the same number as the current account
    code,
    payer: { account } as Payer,
    titulo: name,
    descricao: accountName(account),
  });
  return [
    ...accounts.map(debit(1, 'Conta corrente')),
    // The screen also shows the current way to pay.
    ...cards
      .filter((card) => offered.includes(card) || card === payments.payer.card)
      .map((card) => ({
        id: card.id,
        code: 2,
        payer: { card } as Payer,
        titulo: card.name,
        descricao: `Final ${card.ending}`,
      })),
    ...savings.map(debit(14, 'Poupança')),
  ];
}

/** A premium that was missed can still be paid in another way. */
export const isUnpaid = ({ payments }: Policy) => payments.list.some(({ paidOn }) => !paidOn);

export const answers: Answer[] = [
  answer(listEndorsementPaymentMethods, ({ body, bank, customer }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    const now = policy.payments.payer;
    if (!isUnpaid(policy)) return { formas: [] };
    const { length } = openDues(policy.payments);
    // With three open payments a card's description ends in "· As 3 parcelas que faltam usam o
    // limite de uma vez". With one there is nothing to add.
    const limit = length > 1 ? ` · As ${length} parcelas que faltam usam o limite de uma vez` : '';
    return {
      formas: waysToPay({ bank, customer }, policy).map(({ code, payer, descricao, ...way }) => ({
        ...way,
        descricao: payer.card ? descricao + limit : descricao,
        paymentCode: code,
        debitDay: payer.card ? 0 : now.day,
        atual: (payer.card ?? payer.account) === (now.card ?? now.account),
      })),
    };
  }),
  answer(
    updateEndorsementPaymentMethod,
    ({ body, bank, customer }) => {
      const policy = findPaidPolicy(bank, customer, body.proposalId);
      // Id and code must belong to the same row. A valid id with another method's code is refused.
      const way = waysToPay({ bank, customer }, policy).find(
        ({ id, code }) => id === body.id && code === body.codigoFormaPagamento,
      );
      if (!way || !isUnpaid(policy)) throw refuse(422, 'Forma de pagamento inválida');
      // Cards are listed with day 0, which comes back unchanged and is turned into no day here.
      bank.changePayer(policy.payments, { ...way.payer, day: body.diaDebito || undefined });
      const { account, card } = way.payer;
      const from = account ? `da conta ${accountName(account)}` : `do cartão final ${card?.ending}`;
      // A missed payment is collected the next day whatever day was chosen, so the message can't
      // give the date of the next due.
      const isLate = policy.payments.list.some(({ isMissed }) => isMissed);
      const told = isLate
        ? `A parcela em atraso sai ${from} amanhã.`
        : `A próxima parcela sai ${from} em ${dayText(openDues(policy.payments)[0].date)}.`;
      return done({ bank, customer }, policy, 'Forma de pagamento', told);
    },
    { fields: { diaDebito: ANY } },
  ),
];
