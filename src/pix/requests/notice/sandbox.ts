import { type Bank, CATEGORIES, formatCents, notify, type Party } from '@/sandbox';
import { type Charge, codeOf } from '../../charges/record/sandbox';
import { REQUEST_OPERATION } from '../link';

const firstNameOf = ({ name }: Pick<Party, 'name'>) => name.split(' ')[0];

/** Sends a message to the dependant whose request an adult has declined. */
export function tellDependant(bank: Bank, { payee, amount, name }: Charge, guardian: Party) {
  if (!payee.account) return;
  notify(bank, payee.account.owner, {
    ...CATEGORIES.notice,
    about: { account: payee.account },
    titulo: `${firstNameOf(guardian)} recusou seu pedido`,
    opens: { opr: 'PixRequestMoney' },
    mensagem: `R$ ${formatCents(amount)}: ${name}`,
  });
}

/** Sends a message to the adult when a dependant has asked for money. */
export function tellGuardian(bank: Bank, charge: Charge) {
  const issuer = charge.payee.account?.owner;
  const guardian = issuer?.guardians.find(({ cpf }) => cpf === charge.debtor?.document);
  const customer = bank.findCustomer(guardian?.cpf);
  if (!issuer || !customer) return;
  const titulo = `${firstNameOf(issuer.mainHolder)} pediu dinheiro`;
  // Not to the other holder of a joint account.
  bank.actAs(guardian, () => {
    if (!customer.hasReleasedPhone) return;
    notify(bank, customer, {
      ...CATEGORIES.notice,
      titulo,
      mensagem: `R$ ${formatCents(charge.amount)}: ${charge.name}`,
      opens: { opr: REQUEST_OPERATION, qrcode: codeOf(charge) },
    });
  });
}
