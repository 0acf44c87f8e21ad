import { withCaptcha } from '../../core/captcha';
import { type Identity, opening } from '../../core/operations';

/** `servico`: what the password is needed for. */
export const SERVICE = { SIGN: 7, CREATE: 11, RECREATE: 15 };

export const includePassword = opening.post<
  Identity & {
    cpf?: string;
    mci?: number;
    senha: string;
    servico: number;
    cartao: '';
    titular: '';
    dataNasc: '';
    agencia?: number | string;
    conta?: number | string;
  }
>('v1/senha/incluir', { ...withCaptcha, mayBeEmpty: true });
