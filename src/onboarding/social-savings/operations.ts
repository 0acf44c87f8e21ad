import { mayFindNothing } from '@/core/request';
import { opening, type RequestAccount } from '../core/operations';
import { type Access, byToken } from '../guided/access';

interface Saver {
  numeroCpf: string;
  nomeCliente: string;
  /** Area code plus number. */
  numeroCelular: string;
}

/** Sends a code to the phone. The token becomes valid when the applicant enters the code. */
export const identifySaver = opening.post<Saver, { token: string }>('v1/poupanca-social/identificar');
export const resendCode = opening.post<Access>('v1/poupanca-social/reenviar-codigo', { ...byToken, changes: true });
export const checkCode = opening.post<Access & { codigo: string }>('v1/poupanca-social/validar-codigo', {
  ...byToken,
  changes: true,
});

/** Doesn't save anything, and refuses passwords that are easy to guess. */
export const judgePassword = opening.post<Access & { senha: string }>('v1/poupanca-social/avaliar-senha', {
  ...byToken,
  ...mayFindNothing,
});

/** Goes back to the bank as it came. */
export interface Term {
  codigoFormulario: number;
  nomeFormulario: string;
}

export const listTerms = opening.post<Access, { listaDadosFormulario?: Term[] }>('v1/poupanca-social/termos', byToken);
export const downloadTerm = opening.post<Access & Term, { formBase64: string }>('v1/poupanca-social/termo', byToken);

export const listSavingsAccount = opening.post<Access, RequestAccount & { codigoDependenciaConta: number }>(
  'v1/poupanca-social/conta',
  { ...byToken, empty: 'Não foi possível obter os dados da sua conta.' },
);
export const includePassword6 = opening.post<Access & { senha: string }>('v1/poupanca-social/senha6', {
  ...byToken,
  changes: true,
});
export const includePassword8 = opening.post<Access & { senha: string }>('v1/poupanca-social/senha8', {
  ...byToken,
  changes: true,
});
export const updateAccountStatus = opening.post<Access, object>('v1/poupanca-social/deferir', { ...byToken, mayBeEmpty: true });
