import { gateway } from '@/core/request';
import type { OpenedAccount } from '../ending/account';
import { type Access, byToken } from '../guided/access';

const { post } = gateway('embarque');

/** Who has had a card from the bank has a password of six digits already. */
export const findPendingPasswords = post<Access, { indicadorSenhaSeisPendente: 'S' | 'N' }>('v1/conta/senhas-pendentes', byToken);

/** Stores nothing. A password that is too easy to guess comes back with the reason. */
export const judgePassword = post<Access & { senha: string }, { textoRecusa?: string }>('v1/conta/avaliar-senha', byToken);

export const fetchTerm = post<Access & { codigoDocumento: number }, string | undefined, { textoBase64?: string }>(
  'v1/conta/documento',
  { ...byToken, read: ({ textoBase64 }) => textoBase64 },
);

/** Passwords and acceptance go together, so that who leaves before has left nothing behind. */
export const acceptTerms = post<Access & { senhaSeis?: string; senhaOito: string; senhaConfirmacao: string }, OpenedAccount>(
  'v1/conta/aceitar-termos',
  { ...byToken, changes: true },
);
