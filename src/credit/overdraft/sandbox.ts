/*
 * Answers the two overdraft operations for the sandbox bank. Both return `limitsOf`, which derives
 * the limits, the flags and the message from the account and from an order that may still be
 * waiting for a signature. A change is first checked and handed to the bank as an order, and the
 * account's limit is set in that order's callback. Accounts hold cents, so amounts are converted
 * with `cents` on the way in and with `reais` on the way out.
 */
import { flag } from '@/core/text';
import { writePercent } from '@/journeys/amounts/writePercent';
import {
  type Account,
  ANY,
  addUp,
  answer,
  arrearsText,
  type Bank,
  cents,
  checkArrears,
  earnedBy,
  type MenuEntry,
  OVERDRAFT,
  ofHolders,
  reais,
  refuse,
  waitingFor,
} from '@/sandbox';
import { movedLimitOf } from '../lines/sandbox';
import { changeOverdraftLimit, consultOverdraftLimit, type OverdraftData } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 60,
    text: 'Cheque especial',
    description: 'Ver e alterar o limite',
    screen: 'OverdraftLimit',
    kinds: ['PF', 'PJ'],
  },
];

/**
 * A balance of -12_000 means 12_000 in use. A positive balance counts as 0.
 */
const usedOf = ({ balance }: Account) => Math.max(-balance, 0);
/**
 * Companies pass without a stated income. For anyone else, one holder with an income above zero is
 * enough.
 */
const hasIncome = (account: Account) =>
  account.owner.mode === 'PJ' || ofHolders(account, ({ registration: { income = 0 } }) => [income]).some((income) => income > 0);
/** What the customer has moved to a loan's limit isn't granted again, nor is the limit of another account. */
function mostOf(account: Account, today: Date) {
  // The result is at least the current limit. With 500_000 possible, 100_000 on another account
  // and 50_000 moved to a loan, 350_000 remain, but an existing limit of 400_000 would stay.
  const { owner, overdraft } = account;
  if (!hasIncome(account)) return overdraft;
  const most = owner.mode === 'PJ' ? Math.min(3_000_000, earnedBy(owner, today)) : 500_000;
  const elsewhere = addUp(owner.accounts.map((other) => (other === account ? 0 : other.overdraft)));
  return Math.max(overdraft, most - elsewhere - movedLimitOf(account));
}

const NO_INCOME = 'Para um limite maior, informe sua renda em “Meu cadastro”.';

/**
 * The account number keeps an order for one account from blocking the owner's other accounts.
 */
const referenceOf = ({ number }: Account) => `overdraft ${number}`;
const isUnsigned = (account: Account) => waitingFor(account.owner, referenceOf(account)) !== undefined;

function limitsOf(account: Account, { clock, actor }: Bank): OverdraftData {
  const today = clock.now();
  const waiting = waitingFor(account.owner, referenceOf(account));
  const signer = waiting?.signedBy === actor() ? 'Outra pessoa da empresa precisa' : 'Você precisa';
  // An unsigned order comes before arrears, and arrears before a missing income, since there is
  // room for one message. Without a hindrance it's undefined.
  const hindrance = waiting
    ? `${signer} assinar o novo limite em “Pendências”. Até lá, vale o atual.`
    : (arrearsText(account.owner, today) ?? (hasIncome(account) ? undefined : NO_INCOME));
  // A hindrance caps the maximum at the current limit. That turns off the offer flag, but still
  // lets the customer go down to the amount in use.
  const most = hindrance ? account.overdraft : mostOf(account, today);
  return {
    indicadorExibicaoTela: 'S',
    indicadorPendencia: flag(waiting !== undefined),
    textoMensagem: hindrance,
    indicadorOferta: flag(account.overdraft < most),
    indicadorInterrupcaoTransacao: 'N',
    valorLimiteAtual: reais(account.overdraft),
    valorLimiteUtilizado: reais(usedOf(account)),
    valorLimiteMinimo: reais(usedOf(account)),
    valorLimiteMaximo: reais(most),
    percentualJuroMensal: OVERDRAFT.interest,
  };
}

export const answers = [
  answer(consultOverdraftLimit, ({ account, bank }) => limitsOf(account, bank)),
  answer(
    changeOverdraftLimit,
    ({ body, bank, account, customer }) => {
      const limit = cents(body.valorLimite);
      if (customer.device !== 'AUTORIZADO') throw refuse(403, 'Este celular ainda não pode alterar o limite');
      // `hasTaken` relies on this refusal: a change that becomes pending can't be a second one on
      // top of another.
      if (isUnsigned(account)) throw refuse(422, 'Um novo limite já espera outra assinatura');
      const order = {
        title: 'Limite do cheque especial',
        amount: limit,
        receiver: customer.mainHolder.name,
        reference: referenceOf(account),
        conditions: [`Juros de ${writePercent(OVERDRAFT.interest)} ao mês sobre o que for usado`],
        // A lower limit can't put the company into debt.
        takesTwo: limit > account.overdraft ? undefined : false,
        // Usage, arrears and the maximum are read when this runs, not when the order is built, so
        // a payment made in between counts. Arrears only stand in the way of a raise.
        check() {
          if (limit < usedOf(account)) throw refuse(422, 'O limite não pode ser menor que o valor em uso');
          if (limit > account.overdraft) checkArrears(customer, bank.clock.now());
          if (limit > mostOf(account, bank.clock.now())) throw refuse(422, 'O valor passa do limite aprovado');
        },
      };
      bank.giveOrder(customer, order, () => {
        account.overdraft = limit;
      });
      // Read after the order was given, so the answer shows either the new limit or the pending
      // flag.
      return limitsOf(account, bank);
    },
    { fields: { valorLimite: ANY } },
  ),
];
