import type { CompanyAccount, LoginAAI, LoginNC, LoginPF, LoginPJ, PilotInput } from '@/core/accounts';
import { having, mayFindNothing, service } from '@/core/request';
import type { LoginParameters } from '@/core/shell';
import type { DeviceStatus } from '@/core/user';

/** Sent with every login: the proof of the phone, and the password or biometric credential. */
export type Proof = Partial<LoginParameters> & { senha: string };

/** Part of the answer to every login, besides the customer's data. */
export interface LoginExtras {
  /** "YYYY-MM-DD-HH.mm.ss.SSS" */
  dataHoraServidor?: string;
  statusAutorizacaoTransacoesFinanceiras?: DeviceStatus;
  /** "S" if this version of the application is no longer supported. */
  bloqueiaAcessoVersaoApp?: 'S' | 'N';
  /** "S" if a newer version is available. */
  exibeAvisoVersaoApp?: 'S' | 'N';
}

/** Messages in the answer to a login. */
export interface LoginMessage {
  textoMensagem?: string;
  mensagemSucesso?: boolean;
}

export const LOGIN_TYPE = { PASSWORD: 'PASSWORD' } as const;

export interface PersonalAccount {
  agencia: string;
  conta: string;
  titularidade: number;
}

/** An account that has replaced the one used for the login. */
export type MigratedClient = PersonalAccount & { nomeCliente: string };

export interface Holder {
  titularidade: string;
  nomeCliente: string;
}

export const CARD_CHANNELS = {
  NO_ACCOUNT_HOLDER: 'QEL_LUMENO_PESSOA_FISICA_CPF',
  ACCOUNT_HOLDER: 'QEL_LUMENO_PESSOA_FISICA_AGENCIA_CONTA',
} as const;

/** Only set for logins inside the card area. */
type Channel = { canal?: string };

const login = service('ServicoLogin');

export const findHolders = login.post<
  Omit<PersonalAccount, 'titularidade'> & Partial<LoginParameters> & { onFallback?: boolean },
  Holder[],
  { titularidade?: { titulares?: Holder[] } }
>('titulares', { read: ({ titularidade }) => titularidade?.titulares ?? [] });

/** Without the customer's data, nobody knows who has logged in. */
const identified = having('login', 'Não foi possível entrar agora. Tente de novo em instantes.');
const post = <Q, Login, More = unknown>(path: string) => login.post<Q, { login: Login & LoginExtras } & More>(path, identified);

export const loginPF = post<PersonalAccount & Channel & Proof, LoginPF, { clienteMigrado?: MigratedClient }>('pessoaFisica');
export const loginNC = post<{ cpf: string; titularidade: '1'; loginType?: string } & Channel & Proof, LoginNC, LoginMessage>(
  'naoCorrentista',
);
export const loginAAI = post<
  { chave: string; titularidade: '1'; mensagemInternacionalizada: true; mensagemSucesso: true; textoMensagem: true } & Proof,
  LoginAAI
>('exterior');

/** First step of a company's login. The user then chooses one of its accounts. */
export const loginPJ = post<
  { enterpriseKey: string; titularidade: '1'; newId?: boolean } & Proof,
  LoginPJ & { indicadorGoverno?: boolean }
>('pessoaJuridica');
export const selectAccountPJ = post<CompanyAccount & { enterpriseKey: string; isPilotSeedChange?: boolean } & Proof, LoginPJ>(
  'contaPessoaJuridica',
);

export const endSession = login.post('sair', { changes: true, timeoutMs: 5000, outlivesLogin: true });

export const changePasswordPj = service('ServicoAlteracaoSenhaChavePJ').post<{
  senhaUsuarioNova: string;
  senhaUsuarioNovaConfirmacao: string;
  senhaConta: string;
}>('alterarSenhaChavePJ', { mayBeEmpty: true });

/** Creates a credential for biometric login on this phone. Only possible right after a login by password. */
export const createCredential = login.post<{ deviceId?: string }, { credencial: string }>('credencialBiometrica');

export const replaceDeviceId = service('ServicoAtualizacaoDispositivoATO').post<{
  idDispositivoAntigo: string;
  idDispositivoNovo: string;
}>('atualizaIdentificadorDispositivoATO', { changes: true });

interface CustomerNumbers {
  codigoCliente: string;
  mciPF: string;
  mciPJ: string;
}
/** Finds the holder of a CPF or of a company's key. */
export const executeGetUserData = service('ServicoCadastro').post<
  { codigoCpf?: string; textoChavePessoaJuridica?: string },
  CustomerNumbers
>('dadosCliente');

// The safe mode: while the bank's main systems are down, a few others provide the most important functions.

export interface SafeModeUser {
  nickname: string;
  accountDescription: string;
  accountAccessibilityLabel: string;
  image?: string;
  theme?: string;
  /** The address of the customer's background picture. */
  imagemFundo?: string;
  saldoDisponivel: number;
}

const safeMode = service('ServicoLoginModoSeguro');
export const findSafeModeHolders = safeMode.post<Omit<PersonalAccount, 'titularidade'>, Holder[], { titulares?: Holder[] }>(
  'titulares',
  { read: ({ titulares = [] }) => titulares },
);
/** Undefined if the account isn't available in the safe mode. */
export const loginSafeMode = safeMode.post<PersonalAccount & Proof, SafeModeUser | undefined, { usuario?: SafeModeUser }>(
  'entrar',
  { read: ({ usuario }) => usuario },
);

// Data about pilots, versions and switches, which the login loads.

export const findPilots = service('ServicoPiloto').post<
  {
    dependenciaOrigem?: string;
    numeroContratoOrigem?: string;
    titularidade?: number;
    indicadorNaoCorrentista?: boolean;
    chavePJ?: string;
  },
  PilotInput[],
  { pilotAppsList?: PilotInput[] }
>('aplicativosEmPiloto', { ...mayFindNothing, read: ({ pilotAppsList = [] }) => pilotAppsList });

export const findVersionedServices = service('ServicoVersionamento').post<
  void,
  { servicoVersionamento?: { path: string; hash: string }[] }
>('servicosVersionadosV2');

/** The switches and values with which the server controls features, such as "SAFE_MODE". */
export const findParameters = service('ServicoParametros').post<void, { parametros?: Record<string, unknown> }>('consultar');
