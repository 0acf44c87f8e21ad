import type { Credentials } from '@/base/login';
import { gateway, mayFindNothing } from '@/core/request';
import type { PasswordType } from './kinds';
import type { ChallengeReason, DeviceProof } from './proveDevice';

/** Whose passwords are being changed. */
export type ClientParameters = Credentials & {
  mci?: string;
  /** The customer releases phones with a push message on another phone. */
  isReversePushClient?: boolean;
  /** For companies, the account whose password is replaced, because each of their accounts has its own. */
  agencia?: string;
  conta?: string;
};

/** The bank's information about a customer whose passwords are being changed. */
export interface AccountChallenge {
  /** Has to be sent with every further request. */
  idSessaoAvaliacao: string;
  /** Before the login, only the first name. */
  nomeCliente: string;
  /** Whether the customer has an active card. */
  indCartaoAtivo?: boolean;
  /** Whether a branch or cash machine has registered the customer's face or fingerprint. */
  indBiometria?: boolean;
  isReversePushClient?: boolean;
}

type Visit = Pick<AccountChallenge, 'idSessaoAvaliacao'>;
export type PasswordRequest = ClientParameters & DeviceProof & Visit;

/** For the proof that an operation comes from the customer's own phone. */
export const startChallenge = gateway('ato').post<
  { codigoMotivo: ChallengeReason; idDispositivo: string; idRegistroNotificacao: string },
  { idDesafio: string; textoDesafio: string }
>('v1/desafio/iniciar');

const passwords = gateway('snh');
/** Successful changes have an empty answer. */
const quiet = { mayBeEmpty: true };
const signed = { ...quiet, signed: true };

export const doAccountChallenge = passwords.post<
  ClientParameters & { idDispositivo: string; idRegistroNotificacao?: string; accessedByProfile?: true },
  AccountChallenge
>('v1/desafio-conta');

// Customers who have forgotten a password confirm their identity with a card or by SMS.
export const checkCard = passwords.post<Visit & { finalCartao: string; codigoSeguranca: string }>('v1/cartao', mayFindNothing);
export const findPhones = passwords.post<
  Visit,
  { id: string; label: string }[],
  { telefones?: { id: string; numero: string }[] }
>('v1/telefones', {
  read: ({ telefones = [] }) => telefones.map(({ id, numero }) => ({ id, label: numero })),
});
/** Sends the code to a phone from the list, or to the one with these last digits. */
export const sendCode = passwords.post<Visit & { idTelefone?: string; finalTelefone?: string }>('v1/codigo/envio', {
  changes: true,
});
export const checkCode = passwords.post<Visit & { codigo: string }>('v1/codigo/conferencia', { changes: true });
export const savePassword = passwords.post<PasswordRequest & NewPassword & { tipoSenha: PasswordType }>(
  'v1/senha/cadastro',
  quiet,
);

type TypedPassword = PasswordRequest & { senhaConta: string };
export const unlockPassword4Digits = passwords.post<TypedPassword>('v1/senha4/desbloqueio', quiet);
export const unlockPassword6Digitos = passwords.post<TypedPassword>('v1/senha6/desbloqueio', quiet);
export const unlockPassword8Digitos = passwords.post<TypedPassword>('v1/senha8/desbloqueio', quiet);

interface NewPassword {
  novaSenha: string;
  confirmacaoNovaSenha: string;
}
export const changePassword4Digits = passwords.post<PasswordRequest & NewPassword & { senhaAtual: string }>(
  'v1/senha4/alteracao',
  quiet,
);
export const changePassword6Digits = passwords.post<PasswordRequest & NewPassword & { senhaAtual: string }>(
  'v1/senha6/alteracao',
  quiet,
);

export const registerPassword4Digits = passwords.post<PasswordRequest & NewPassword>('v1/senha4/cadastro', signed);
export const lockPassword4Digits = passwords.post<PasswordRequest>('v1/senha4/bloqueio', signed);
export const lockPassword8Digits = passwords.post<PasswordRequest>('v1/senha8/bloqueio', signed);
export const requestSyllabicCode = passwords.post<PasswordRequest>('v1/codigo-acesso/solicitacao', signed);

/**
 * The registered phones. Before the login it only tells how many a company's user has, after it which ones receive paid
 * notifications.
 */
export const executeGetPhoneNumbers = gateway('rme').post<
  { textoChavePessoaJuridica?: string; codigoTipoEquipamento?: number; codigoEquipamentoAutorizado?: string },
  { quantidadeRegistro: number; listaTelefone?: { DDD: string; number: string }[] }
>('v1/telefones/cadastrados');
