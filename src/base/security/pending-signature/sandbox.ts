import { answer, type Customer, refuse } from '@/sandbox';
import { confirmPendencie, describePendencie, type PendingIssue, requestCancelPendencie } from './operations';

interface Pendency extends PendingIssue {
  title: string;
  /** In cents. */
  amount: number;
  receiver: string;
}

/** What waits for a customer's signature. The list of them shows the same. */
export const pendenciesOf = ({ records }: Customer) =>
  records('pendencies', (): Pendency[] => [
    { numeroSequencialOperacaoPendente: 1, title: 'Transferência', amount: 35_000, receiver: 'Padaria Aurora Ltda' },
    { numeroSequencialOperacaoPendente: 2, title: 'Doação mensal', amount: 4_000, receiver: 'Instituto Ler Mais' },
  ]);

function find(customer: Customer, { numeroSequencialOperacaoPendente: number }: PendingIssue): Pendency {
  const found = pendenciesOf(customer).find((each) => each.numeroSequencialOperacaoPendente === number);
  if (!found) throw refuse(404, 'Esta pendência não existe mais');
  return found;
}

function takeOut(customer: Customer, issue: PendingIssue) {
  const pendencies = pendenciesOf(customer);
  pendencies.splice(pendencies.indexOf(find(customer, issue)), 1);
}

const write = (cents: number) => (cents / 100).toLocaleString('pt-BR', { style: 'currency', currency: 'BRL' });

export const answers = [
  answer(describePendencie, ({ body, customer }) => {
    const { title, amount, receiver } = find(customer, body);
    return { textoDetalhe: `${title} de ${write(amount)} para ${receiver}.` };
  }),
  answer(confirmPendencie, ({ body, customer, account, bank, password }) => {
    const { title, amount, receiver } = find(customer, body);
    if (password) bank.move({ from: account, amount, description: title, counterpart: receiver });
    takeOut(customer, body);
  }),
  answer(requestCancelPendencie, ({ body, customer }) => takeOut(customer, body)),
];
