import { type Bank, type Customer, formatCents, notify } from '@/sandbox';
import { type Charge, codeOf } from '../../charges/record/sandbox';
import { REQUEST_OPERATION } from '../link';

export const getsNotices = ({ device }: Customer) => device !== 'NAO_AUTORIZADO';

/** Sends a message to the adult when a dependant has asked for money. */
export function tellGuardian(bank: Bank, charge: Charge) {
  const issuer = charge.payee.account?.owner;
  const guardian = issuer?.guardians.find(({ mainHolder }) => mainHolder.document === charge.debtor?.document);
  if (!issuer || !guardian || !getsNotices(guardian)) return;
  notify(bank, guardian, {
    codigoCategoria: '1',
    nomeCategoria: 'Avisos',
    titulo: `${issuer.mainHolder.name.split(' ')[0]} pediu dinheiro`,
    mensagem: `R$ ${formatCents(charge.amount)}: ${charge.name}`,
    opens: { opr: REQUEST_OPERATION, qrcode: codeOf(charge) },
  });
}
