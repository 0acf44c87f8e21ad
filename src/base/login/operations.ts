import type { CompanyAccount, LoginAAI, LoginNC, LoginPF, LoginPJ } from '@/core/accounts';
import { service } from '@/core/request';
import type { LoginParameters } from '@/core/shell';
import type { DeviceStatus } from '@/core/user';

/** What every login carries besides who logs in: the proof of the phone, and the password or the biometric credential. */
export type Proof = Partial<LoginParameters> & { senha: string };

/** What every login answers besides the customer's own record. */
export interface LoginExtras {
  /** "YYYY-MM-DD-HH.mm.ss.SSS" */
  dataHoraServidor?: string;
  statusAutorizacaoTransacoesFinanceiras?: DeviceStatus;
  /** "S": this version of the application may no longer log in. */
  bloqueiaAcessoVersaoApp?: 'S' | 'N';
  /** "S": there is a newer version. */
  exibeAvisoVersaoApp?: 'S' | 'N';
}

/** What the bank says to a login, beside its record. */
export interface LoginMessage {
  textoMensagem?: string;
  mensagemSucesso?: string | boolean;
}

export const LOGIN_TYPE = { PASSWORD: 'PASSWORD' } as const;

export interface PersonalAccount {
  agencia: string;
  conta: string;
  titularidade: number;
}

/** The account that took the place of the one that logged in. */
export type MigratedClient = PersonalAccount & { nomeCliente: string };

export interface Holder {
  titularidade: number;
  nomeCliente: string;
}

export const CARD_CHANNELS = {
  NO_ACCOUNT_HOLDER: 'QEL_LUMENO_PESSOA_FISICA_CPF',
  ACCOUNT_HOLDER: 'QEL_LUMENO_PESSOA_FISICA_AGENCIA_CONTA',
} as const;

/** Absent for the application's own login. */
type Channel = { canal?: string };

const login = service('ServicoLogin');

export const findHolders = login.post<
  Omit<PersonalAccount, 'titularidade'> & Partial<LoginParameters> & { onFallback?: boolean },
  { titulares: Holder[] }
>('titulares');
export const loginPF = login.post<
  PersonalAccount & Channel & Proof,
  { login: LoginPF & LoginExtras; clienteMigrado?: MigratedClient }
>('pessoaFisica');
/** Goes on with the account that took the former one's place. The session has just proved who the customer is. */
export const enterMigratedAccount = login.post<PersonalAccount, { login: LoginPF & LoginExtras }>('contaMigrada');
export const loginNC = login.post<
  { cpf: string; titularidade: '1'; loginType?: string } & Channel & Proof,
  { login: LoginNC & LoginExtras } & LoginMessage
>('naoCorrentista');
export const loginAAI = login.post<
  { chave: string; titularidade: '1'; mensagemInternacionalizada: true; mensagemSucesso: true; textoMensagem: true } & Proof,
  { login: LoginAAI & LoginExtras }
>('exterior');

/** Lets the user of a company in, who then chooses one of its accounts. */
export const loginPJ = login.post<
  { enterpriseKey: string; titularidade: '1'; newId?: boolean } & Proof,
  { login: LoginPJ & LoginExtras & { indicadorGoverno?: boolean } }
>('pessoaJuridica');
export const selectAccountPJ = login.post<
  CompanyAccount & { enterpriseKey: string; isPilotSeedChange?: boolean } & Proof,
  { login: LoginPJ & LoginExtras }
>('contaPessoaJuridica');

export const endSession = login.post('sair', { timeoutMs: 5000, outlivesLogin: true });

export const changePasswordPj = service('ServicoAlteracaoSenhaChavePJ').post<{
  senhaUsuarioNova: string;
  senhaUsuarioNovaConfirmacao: string;
  senhaConta: string;
}>('alterarSenhaChavePJ', { mayBeEmpty: true });

/** A credential that logs in from this phone in the place of the password that has just been typed. */
export const createCredential = login.post<{ deviceId?: string }, { credencial: string }>('credencialBiometrica');

export const replaceDeviceId = service('ServicoAtualizacaoDispositivoATO').post<{
  idDispositivoAntigo: string;
  idDispositivoNovo: string;
}>('atualizaIdentificadorDispositivoATO');

/** Who has a CPF, or the key of a company. */
export const executeGetUserData = service('ServicoCadastro').post<
  { codigoCpf?: string; textoChavePessoaJuridica?: string },
  { codigoCliente: string | number; mciPF?: string | number; mciPJ?: string | number }
>('dadosCliente');

// While the bank's main systems rest, a few of them let customers see the most important things.

export interface SafeModeUser {
  nickname: string;
  accountDescription: string;
  accountAccessibilityLabel: string;
  image?: string;
  theme?: string;
  /** The address of the picture behind this customer's login. */
  imagemFundo?: string;
  saldoDisponivel?: number;
}

const safeMode = service('ServicoLoginModoSeguro');
export const findSafeModeHolders = safeMode.post<Omit<PersonalAccount, 'titularidade'>, { titulares: Holder[] }>('titulares');
/** Answers nothing when the account isn't served in this mode. */
export const loginSafeMode = safeMode.post<PersonalAccount & { senha: string }, { usuario?: SafeModeUser }>('entrar');
