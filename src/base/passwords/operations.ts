import type { Credentials } from '@/base/login';
import { gateway } from '@/core/request';
import type { DeviceProof } from '@/journeys/order/proveDevice';
import type { PasswordType } from './kinds';

/** Whose passwords they are. */
export type ClientParameters = Credentials & {
  mci?: string;
  /** The customer releases phones by a push message on another one. */
  isReversePushClient?: boolean;
};

/** What the bank says of a customer whose passwords are to be changed. */
export interface AccountChallenge {
  /** Goes with every further request. */
  idSessaoAvaliacao: string;
  /** The first name alone, before the login. */
  nomeCliente: string;
  /** There is a card that works. */
  indCartaoAtivo?: boolean;
  /** A branch or a terminal has registered the customer's face or finger. */
  indBiometria?: boolean;
  isReversePushClient?: boolean;
}

type Visit = Pick<AccountChallenge, 'idSessaoAvaliacao'>;
export type PasswordRequest = ClientParameters & DeviceProof & Visit;

const passwords = gateway('snh');
/** The bank has nothing to tell of a password that it has changed. */
const quiet = { mayBeEmpty: true };
const signed = { ...quiet, signed: true };

export const doAccountChallenge = passwords.post<
  ClientParameters & { idDispositivo: string; idRegistroNotificacao?: string; accessedByProfile?: true },
  AccountChallenge
>('v1/desafio-conta');

// Who has forgotten a password shows by a card or by an SMS to be the customer.
export const checkCard = passwords.post<Visit & { finalCartao: string; codigoSeguranca: string }>('v1/cartao');
export const findPhones = passwords.post<Visit, { id: string; label: string }[], { telefones: { id: string; numero: string }[] }>(
  'v1/telefones',
  { read: ({ telefones }) => telefones.map(({ id, numero }) => ({ id, label: numero })) },
);
/** To a phone of the list, or to one that the customer names by its last digits. */
export const sendCode = passwords.post<Visit & { idTelefone?: string; finalTelefone?: string }>('v1/codigo/envio');
export const checkCode = passwords.post<Visit & { codigo: string }>('v1/codigo/conferencia');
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

/** The phones on record: before the login how many the user of a company has, after it which ones get paid notices. */
export const executeGetPhoneNumbers = gateway('rme').post<
  { textoChavePessoaJuridica?: string; codigoTipoEquipamento?: number; codigoEquipamentoAutorizado?: string },
  { quantidadeRegistro: number; listaTelefone?: object[] }
>('v1/telefones/cadastrados');
