import { ANY, answer, type Card, checkPassword, refuse, type User } from '@/sandbox';
import { plasticOf } from '../store/sandbox';
import { requestPassword6Validation } from './operations';

/** Refuses a wrong card password, and one that the phone hasn't encrypted. */
export function checkCardPassword(user: User, input?: { senha?: string }): void {
  const [, converted] = /^vsk:(.+)$/.exec(input?.senha ?? '') ?? [];
  if (!converted) throw refuse(400, 'Senha em formato inválido');
  checkPassword(user.passwords, atob(converted));
}

/** All users of a company see its cards, but only the person who pays with a card can see its whole number and code. */
export function checkBearer(user: User, { holder }: Card): void {
  if (holder !== user) throw refuse(403, `Este cartão é de ${holder.name}`, { providencia: 'Só essa pessoa pode continuar.' });
}

export const answers = [
  answer(
    requestPassword6Validation,
    ({ customer, user, body }) => {
      const plastic = plasticOf(customer, body.numeroPlastico);
      for (const card of customer.cards) if (card === plastic || card.extras.includes(plastic)) checkBearer(user, card);
      checkCardPassword(user, body);
      return { senhaValida: true };
    },
    { fields: { senha: ANY, numeroPlastico: ANY } },
  ),
];
