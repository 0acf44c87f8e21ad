// Requests are charges in the checkout's register that anybody can pay any number of times.
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  dayText,
  drawQrCode,
  findNamed,
  hasAccount,
  LINK_PAGE,
  reais,
  refuse,
  type Slip,
  senderOf,
  sumOf,
} from '@/sandbox';
import { type Charge, deleteCharge, issueCharge, note } from '../../register/sandbox';
import { PAYMENT_TYPE } from '../../shared/codes';
import {
  type AccountParameters,
  listPaymentRequests,
  renamePaymentRequest,
  requestPaymentDetail,
  retrievePaymentRequestInfo,
  shelvePaymentRequest,
  updatePayments,
} from './operations';

/**
 * Ties a charge in the register to the account that asked for it. The charge holds the name, the
 * amount and the payments, so renaming or deleting works on the charge and not on this record.
 */
export interface Request {
  id: number;
  account: Account;
  charge: Charge;
  takesSlips: boolean;
  slips: Slip[];
}

const FIRST_REQUEST = 7001;
/**
 * These numbers follow from the order of the add calls in samples: the first gets 7001, the fourth
 * 7004. Inserting or moving a sample there shifts them.
 */
export const SAMPLE_REQUESTS = { bentos: 7001, bentosOpen: 7002, collection: 7003, rent: 7004 };

const { DEBITO, PARCELADO, CARTAO } = PAYMENT_TYPE;
const ownTerms = { cardSurcharge: 9.55, monthlyRate: 2.81, loanCounts: [2, 3, 4, 6, 10, 12] };

type Terms = Pick<Charge, 'name' | 'amount'> & Pick<Request, 'account' | 'takesSlips'>;

function add(bank: Bank, all: Request[], { account, takesSlips, ...terms }: Terms, createdAt: Date, by = bank.actor()): Request {
  const receiver = { ...senderOf(account, by), account };
  const charge = issueCharge(bank, { ...terms, receiver, createdAt, ownTerms, kinds: [DEBITO, PARCELADO, CARTAO] });
  // The next id comes from the length of the list, so with four requests the new one gets 7005.
  // This stays unique only while nothing is removed from the list; a shelved request therefore
  // remains in it with its charge deleted.
  all.push({ id: FIRST_REQUEST + all.length, account, charge, takesSlips, slips: [] });
  return all[all.length - 1];
}

function samples(bank: Bank) {
  const all: Request[] = [];
  const [[marinas], [bentos]] = [bank.customers.marina.accounts, bank.customers.bento.accounts];
  const ago = (days: number) => DateUtil.addDays(bank.clock.now(), -days);
  // Whoever opens a request first, Bento has made these.
  const [bento] = bentos.owner.users;
  add(bank, all, { account: bentos, name: 'Churrasco de sábado', amount: 10_000, takesSlips: true }, ago(2), bento);
  add(bank, all, { account: bentos, name: 'Rifa da escola', amount: 0, takesSlips: false }, ago(9), bento);

  // Payments that are already in Marina's statement.
  const past = marinas.entries
    .filter(({ description, date }) => description === 'Pix recebido' && date <= bank.startedOn)
    .slice(-3);
  // The charge is dated like the first of the payments picked above, or 40 days back if there are
  // none.
  const { charge } = add(
    bank,
    all,
    { account: marinas, name: 'Vaquinha da viagem', amount: 0, takesSlips: false },
    past[0]?.date ?? ago(40),
  );
  // An entry without a counterpart gets an empty name.
  for (const { counterpart: name = '', amount, date } of past) {
    note(bank, charge, { kind: PAYMENT_TYPE.PIX, from: { outside: { name, document: '' } }, amount, date });
  }
  add(bank, all, { account: marinas, name: 'Aluguel da casa de praia', amount: 35_000, takesSlips: true }, ago(1));
  return all;
}

/**
 * The samples are the starting content of the list. addRequest pushes into the array returned
 * here, so later calls must get the same array to find the new request.
 */
export const requests = (bank: Bank) => bank.records('pay-or-receive requests', () => samples(bank));
export const addRequest = (bank: Bank, terms: Terms) => add(bank, requests(bank), terms, bank.clock.now());

export const codeOf = ({ id }: Request) => `https://www.kovara.com.br/pagar-receber/${id}`;
/**
 * For id 7001 the encoded text is rn={"opr":"PG","paymentID":7001}, in Base64 after the page's
 * address.
 */
export const linkOf = ({ id }: Request) => LINK_PAGE + btoa(`rn=${JSON.stringify({ opr: 'PG', paymentID: id })}`);

/**
 * Shelved requests are still written, with ativo false. An open amount goes out as zero and not as
 * 'Aberto'.
 */
export const recordOf = ({ id, charge }: Request) => ({
  id,
  nome: charge.name,
  data: dayText(charge.createdAt),
  valor: reais(charge.amount),
  ativo: !charge.isDeleted,
  qtdPagamentos: charge.payments.length,
});

/** Newest first. */
function inMonths<T, R>(all: T[], dateOf: (each: T) => Date, write: (each: T) => R) {
  const months: Record<string, R[]> = {};
  // The copy keeps the caller's array in its order. Sorting is stable, so reversing first puts the
  // later added of two entries with the same date on top.
  for (const each of [...all].reverse().sort((one, other) => +dateOf(other) - +dateOf(one))) {
    const title = DateUtil.getMonthWithYear(dateOf(each));
    // Months are created in the order in which the sorted entries reach them, so the month of the
    // newest entry comes first.
    months[title] = [...(months[title] ?? []), write(each)];
  }
  return Object.entries(months).map(([title, data]) => ({ title, data }));
}

/** The account in the request, or the current one. Its number has no check digit. */
export function namedAccount(visit: { customer: Customer; account: Account; body: AccountParameters }) {
  const { agencia, conta, titularidade } = visit.body;
  // Without conta the other fields are ignored. With it, branch and kind of holder must be there
  // too, but only branch and number are used for the search, and only among the customer's own
  // accounts.
  if (!conta) return visit.account;
  if (!agencia || !titularidade) throw refuse(400, 'Requisição inválida: agencia, titularidade');
  const account = findNamed(visit.customer.accounts, { branch: agencia, number: conta, hasNoDigit: true });
  if (!account) throw refuse(422, 'Conta não localizada');
  return account;
}

/**
 * The id may come as text or number, hence the conversion. A request of somebody else's account
 * gets the same refusal as an unknown id.
 */
function ownRequest({ bank, customer, body }: { bank: Bank; customer: Customer; body: { id: number | string } }) {
  const request = requests(bank).find(({ id }) => id === Number(body.id));
  if (!request || !hasAccount(customer, request.account)) throw refuse(422, 'Não encontramos esta solicitação');
  return request;
}

/**
 * Refuses names made only of blanks, but returns the others as typed, with any blanks around them.
 */
export const checkName = (name: string) => {
  if (!name.trim()) throw refuse(422, 'Informe a descrição');
  return name;
};

const byId = { fields: { id: ANY } };

export const answers = [
  answer(listPaymentRequests, (visit) => {
    const account = namedAccount(visit);
    // Compares the objects themselves, so a request must hold the very account object that the
    // customer's list contains.
    const own = requests(visit.bank).filter((request) => request.account === account);
    return { solicitacoesDePagamentoPorMes: inMonths(own, ({ charge }) => charge.createdAt, recordOf) };
  }),
  answer(
    shelvePaymentRequest,
    (visit) => {
      const { charge, slips } = ownRequest(visit);
      const unpaid = slips.filter(({ state, isCancelled }) => state !== 'paid' && !isCancelled);
      // With verificarBoletos set and two unpaid slips, the answer is 2 and nothing changes, so
      // the customer can be asked first. Without the flag, the same request has both slips
      // cancelled before its charge is deleted, and the answer is 0. If no slip is unpaid, the
      // flag makes no difference.
      if (visit.body.verificarBoletos && unpaid.length > 0) return { quantidadeBoletos: unpaid.length };
      for (const slip of unpaid) slip.cancel();
      deleteCharge(charge);
      return { quantidadeBoletos: 0 };
    },
    { fields: { id: ANY, verificarBoletos: ANY } },
  ),
  answer(
    renamePaymentRequest,
    (visit) => {
      // The request is looked up before the name is checked, so an unknown id is refused first
      // even if the name is blank.
      ownRequest(visit).charge.name = checkName(visit.body.nome);
      return {};
    },
    { fields: { id: ANY, nome: ANY } },
  ),
  // Nothing to do: the register always contains all payments.
  answer(updatePayments, () => ({})),
  answer(
    retrievePaymentRequestInfo,
    (visit) => {
      const { id, charge } = ownRequest(visit);
      return {
        paymentID: id,
        nome: charge.name,
        data: DateUtil.format(charge.createdAt, 'YYYYMMDD'),
        valor: reais(charge.amount),
      };
    },
    byId,
  ),
  answer(
    requestPaymentDetail,
    async (visit) => {
      const request = ownRequest(visit);
      // Deleting the charge only takes away the link; the total, the QR code and the payments are
      // still answered.
      const { payments, isDeleted } = request.charge;
      return {
        total: reais(sumOf(payments)),
        qrCode: await drawQrCode(codeOf(request)),
        link: isDeleted ? undefined : linkOf(request),
        pagamentos: inMonths(
          payments,
          ({ date }) => date,
          ({ payer, date, amount }) => ({ nome: payer.name, data: dayText(date), valor: reais(amount) }),
        ),
      };
    },
    byId,
  ),
];
