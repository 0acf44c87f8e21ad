import { ANY, answer, checkPassword, refuse, type User } from '@/sandbox';
import { plasticOf } from '../store/sandbox';
import { requestPassword6Validation } from './operations';

/** Refuses a wrong card password, and one that the phone hasn't encrypted. */
export function checkCardPassword(user: User, input?: { senha?: string }): void {
  const [, converted] = /^vsk:(.+)$/.exec(input?.senha ?? '') ?? [];
  if (!converted) throw refuse(400, 'Senha em formato inválido');
  checkPassword(user.passwords, atob(converted));
}

export const answers = [
  answer(
    requestPassword6Validation,
    ({ customer, user, body }) => {
      plasticOf(customer, body.numeroPlastico);
      checkCardPassword(user, body);
      return { senhaValida: true };
    },
    { fields: { senha: ANY, numeroPlastico: ANY } },
  ),
];
