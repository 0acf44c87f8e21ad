import { withCaptcha } from '../../core/captcha';
import { type Identity, opening } from '../../core/operations';

interface Accounts {
  listaConta?: {
    codigoUnidadeOrganizacional?: number | string;
    /** The branch, only for teenagers' accounts. */
    codigoDependencia?: number | string;
    codigoDigitoVerificadorUnidadeOrganizacional?: number | string;
    numeroConta: number | string;
    codigoDigitoVerificadorConta?: number | string;
  }[];
}

type OfTask = { numeroProtocoloSolicitacao?: number; codigoTarefa: number };

export const listRequestAccounts = opening.post<OfTask & { codigoCliente?: number }, Accounts>(
  'v1/conta/listar-do-pedido',
  withCaptcha,
);

export const listTeenAccounts = opening.post<OfTask, Accounts>('v1/kovcash/conta/listar');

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
