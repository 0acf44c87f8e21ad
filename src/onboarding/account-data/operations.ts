import { gateway } from '@/core/request';
import type { OpenedAccount } from '../ending/account';
import { type Access, byToken } from '../guided/access';

const { post } = gateway('embarque');

/** Customers who have had a card from this bank already have a six-digit password. */
export const findPendingPasswords = post<Access, { indicadorSenhaSeisPendente: 'S' | 'N' }>('v1/conta/senhas-pendentes', byToken);

/** Doesn't save anything. For passwords that are easy to guess, it returns the reason for refusing them. */
export const judgePassword = post<Access & { senha: string }, { textoRecusa?: string }>('v1/conta/avaliar-senha', byToken);

export const fetchTerm = post<Access & { codigoDocumento: number }, string, { textoBase64: string }>('v1/conta/documento', {
  ...byToken,
  read: ({ textoBase64 }) => textoBase64,
});

/** Sends passwords and acceptance together, so that nothing is saved if the customer leaves earlier. */
export const acceptTerms = post<Access & { senhaSeis?: string; senhaOito: string; senhaConfirmacao: string }, OpenedAccount>(
  'v1/conta/aceitar-termos',
  { ...byToken, changes: true },
);
