import { answer, type Customer, formatCents, needsAnother, refuse, type Unsigned, type User, unsignedFor } from '@/sandbox';
import { confirmPendencie, describePendencie, type PendingIssue, requestCancelPendencie } from './operations';

/** Operations that have been signed or deleted, newest first. */
export const endedPendenciesOf = ({ records }: Customer) =>
  records('ended pendencies', (): (Unsigned & { isSigned: boolean })[] => []);

function find(customer: Customer, { numeroSequencialOperacaoPendente: number }: PendingIssue, user?: User): Unsigned {
  const list = user ? unsignedFor(customer, user) : customer.unsigned;
  const found = list.find((each) => each.number === number);
  if (!found) throw refuse(404, 'Esta pendência não existe mais');
  return found;
}

export function endPendency(customer: Customer, issue: PendingIssue, isSigned: boolean) {
  const [ended] = customer.unsigned.splice(customer.unsigned.indexOf(find(customer, issue)), 1);
  endedPendenciesOf(customer).unshift({ ...ended, isSigned });
}

/** Whether the customer has agreed at the branch to sign pending operations in the app. */
export const mayConfirm = ({ mode, device }: Customer) => mode === 'PJ' || device === 'AUTORIZADO';

export const answers = [
  answer(describePendencie, ({ body, customer, user }) => {
    const order = find(customer, body, user);
    const { title, amount, receiver } = order;
    const then = needsAnother(customer, order) ? ' Depois de você, outra pessoa da empresa também precisa assinar.' : '';
    return { textoDetalhe: `${title}${amount ? ` de R$ ${formatCents(amount)}` : ''} para ${receiver}.${then}` };
  }),
  answer(confirmPendencie, ({ body, bank, customer, user, password: _signed }) => {
    const order = find(customer, body, user);
    if (!mayConfirm(customer))
      throw refuse(422, 'Falta seu termo de autorização', { providencia: 'Assine o termo na sua agência.' });
    if (needsAnother(customer, order)) order.signedBy = user;
    else {
      bank.signedByTwo(() => order.carryOut(user));
      endPendency(customer, body, true);
    }
    return body;
  }),
  answer(requestCancelPendencie, ({ body, customer }) => {
    find(customer, body).callOff?.();
    endPendency(customer, body, false);
  }),
];
