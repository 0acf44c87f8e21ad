import { KovAccountType } from '@/core/accounts';
import { answer, type Customer, refuse } from '@/sandbox';
import { confirmPendencie, describePendencie, type PendingIssue, requestCancelPendencie } from './operations';

interface Pendency extends PendingIssue {
  title: string;
  /** In cents. */
  amount: number;
  receiver: string;
  since: Date;
  /** What happens after the signature, if it isn't a payment. */
  carryOut?(now: Date): void;
  /** Set if the documents of a loan have to be signed. */
  credit?: { codigoOperacao: number; numeroProposta: number };
}

type Sample = [title: string, amount: number, receiver: string, daysAgo: number];

const ofPersons: Sample[] = [
  ['Transferência', 35_000, 'Padaria Aurora Ltda', 1],
  ['Doação mensal', 4_000, 'Instituto Ler Mais', 3],
];
const ofCompanies: Sample[] = [
  ['Pagamento de fornecedores', 12_845_090, 'Moinho e Distribuidora de Farinhas Santa Catarina Ltda', 0],
  ['Folha de pagamento', 4_612_300, '11 pessoas', 2],
];

const DAY = 86_400_000;
const toPendency = ([title, amount, receiver, daysAgo]: Sample, index: number): Pendency => ({
  numeroSequencialOperacaoPendente: index + 1,
  title,
  amount,
  receiver,
  since: new Date(Date.now() - daysAgo * DAY),
});

/** Operations that wait for a customer's signature. */
export const pendenciesOf = ({ records, mode, accounts, isNewcomer }: Customer) =>
  records('pendencies', (): Pendency[] => {
    if (isNewcomer) return [];
    const isYoung = accounts[0]?.type === KovAccountType.BROTAL;
    return (mode === 'PJ' ? ofCompanies : mode === 'PF' && !isYoung ? ofPersons : []).map(toPendency);
  });

/** Operations that have been signed or deleted, newest first. */
export const endedPendenciesOf = ({ records }: Customer) =>
  records('ended pendencies', (): (Pendency & { isSigned: boolean })[] => []);

function find(customer: Customer, { numeroSequencialOperacaoPendente: number }: PendingIssue): Pendency {
  const found = pendenciesOf(customer).find((each) => each.numeroSequencialOperacaoPendente === number);
  if (!found) throw refuse(404, 'Esta pendência não existe mais');
  return found;
}

export function endPendency(customer: Customer, issue: PendingIssue, isSigned: boolean) {
  const pendencies = pendenciesOf(customer);
  const [ended] = pendencies.splice(pendencies.indexOf(find(customer, issue)), 1);
  endedPendenciesOf(customer).unshift({ ...ended, isSigned });
}

const write = (cents: number) => (cents / 100).toLocaleString('pt-BR', { style: 'currency', currency: 'BRL' });

export const answers = [
  answer(describePendencie, ({ body, customer }) => {
    const { title, amount, receiver } = find(customer, body);
    return { textoDetalhe: `${title} de ${write(amount)} para ${receiver}.` };
  }),
  answer(confirmPendencie, ({ body, customer, account, bank, password }) => {
    const { title, amount, receiver, carryOut } = find(customer, body);
    if (carryOut) carryOut(bank.clock.now());
    else if (password) bank.move({ from: account, amount, description: title, counterpart: receiver });
    endPendency(customer, body, true);
    return body;
  }),
  answer(requestCancelPendencie, ({ body, customer }) => endPendency(customer, body, false)),
];
