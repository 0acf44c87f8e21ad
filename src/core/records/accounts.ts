export const KovAccountType = Object.freeze({
  PADRAO: '01',
  SIMPLARA: '15',
  POUPANCA: '11',
  BROTAL: '17',
  COOPERADA: '18',
  CONTA_SALARIO: '12',
  NAO_CORRENTISTA: '999',
} as const);

export type DeviceStatus = 'AUTORIZADO' | 'QUARENTENA' | 'SEM_CONSULTA' | 'INICIALIZADO' | 'NAO_AUTORIZADO';

/** Person, company, customer without a current account, and customer of the bank's units abroad. */
export type AccountMode = 'PF' | 'PJ' | 'NC' | 'AAI';

/** A customer who has logged in on this device. */
export interface ClientRecord {
  idClient: string;
  /** The number of the person who logs in. Read the customer's number with `KovUser.mci` or `customerNumber`. */
  mci: string | number;
  /** The company's number. Only companies have it. */
  mciPJ?: string | number;
  accounts: AccountRecord[];
  /** The company's accounts, from its last login. */
  contas?: CompanyAccount[];
  nickname?: string;
  /** Base64 text. */
  image?: string;
  /** The last login to any of the accounts. */
  lastaccess?: Date;
  newId?: unknown;
  accountType?: string;
  diaInicioMes?: number;
  /** Names of the pilots. Only persons have them here. */
  pilot?: string[];
  isGov?: boolean;
}

/** All four records are present, but only the one for the account's mode is filled. */
export interface AccountRecord {
  idAccount: string;
  accountPF: AccountPF;
  accountPJ: AccountPJ;
  accountNC: AccountNC;
  accountAAI?: AccountAAI;
  /** One of the codes in `KovAccountType`. */
  accountType?: string;
  nickname?: string;
  /** Base64 text. */
  image?: string;
  lastaccess?: Date;
  menuItens: UsedMenuItem[];
  widgets: WidgetRecord[];
  widgetsDefault: boolean;
  centrals: Central[];
  pilotList?: (string | PilotRecord)[] | null;
  preferences?: Record<string, unknown>;
  showMask?: boolean;
  notification?: boolean;
  /** Only set in the result of `getAllAccounts` and on the account in use. */
  mci?: string | number;
}

interface ModeSettings {
  /** Only says that the phone has a token for biometric login. The token itself must never be stored here. */
  biometry?: '' | '******';
  theme?: string;
}

export interface AccountPF extends ModeSettings {
  idAccountPF?: string;
  branch?: number;
  branch_digit?: number | 'X';
  number?: number;
  number_digit?: number | 'X';
  holder?: number;
  segment?: string;
}

export interface AccountPJ extends ModeSettings {
  idAccountPJ?: string;
  enterpriseKey?: string;
  mciPF?: string | number;
  mciPJ?: string | number;
  enterpriseName?: string;
  accounts?: AccountPF[];
  newId?: boolean;
}

export interface AccountNC extends ModeSettings {
  idAccountNC?: string;
  cpf?: string;
  nickname?: string;
  branch?: string;
  accountNumber?: string;
  newId?: boolean;
}

export interface AccountAAI {
  chaveCliente?: string;
  enterpriseKey?: string;
  newId?: boolean;
}

/** Branch and number end with their check digit, without a hyphen. */
export interface CompanyAccount {
  dependenciaOrigem: string;
  numeroContratoOrigem: string;
  titularidade: number;
}

export interface PilotRecord {
  desc: string;
  nomeAplicativo: string;
  textoUrlPadrao: string;
  textoUrlDesvio?: string;
}

export interface WidgetRecord {
  ordination: number;
  desc: string;
  identifier: string;
}

export interface UsedMenuItem {
  idMenuItem: string;
  hitCount: number;
  code?: string;
  desc: string;
  action: string;
}

export interface Central extends WidgetRecord {
  image: { type: 'icon'; path: string };
  link: { type: 'react'; path: string };
}

/** A pilot's name, or a record of it in any of the forms that servers and earlier versions use. */
export type PilotInput =
  string | (Partial<PilotRecord> & { pilotoApp?: string; standardURLText?: string; deviationURLText?: string });

export interface LoginPF {
  mci: string | number;
  nomeCliente: string;
  imagemCliente?: string;
  agencia: string;
  conta: string;
  segmento?: string;
  titularidade: number;
  tipoConta: string | number;
  diaInicioMes?: number;
  newId?: unknown;
  statusAutorizacaoTransacoesFinanceiras?: DeviceStatus;
  habilitadoParaAtendimentoRemoto?: unknown;
  pilotAppsList?: PilotInput[];
  biometry?: string;
}

export interface LoginPJ {
  chavePJ: string;
  enterpriseKey?: string;
  nomeUsuario: string;
  mciPf: string | number;
  mciPj: string | number;
  canal?: string;
  tipoConta: string | number;
  conta?: CompanyAccount;
  contas?: CompanyAccount[];
  nomeEmpresa?: string;
  nomeCliente?: string;
  imagemCliente?: string;
  idh?: string;
  newId?: unknown;
  pilotAppsList?: PilotInput[];
  biometry?: string;
}

export interface LoginNC {
  cpf: string;
  mci: string | number;
  nomeCliente: string;
  imagemCliente?: string;
  agencia?: string;
  conta?: string;
  newId?: unknown;
  pilotAppsList?: PilotInput[];
}

export interface LoginAAI {
  chaveCliente: string;
  mci: string | number;
  nomeCliente: string;
  imagemCliente?: string;
  newId?: unknown;
}

/** An account in the format of the phone's login manager and of the push service. `agencia` and `conta` look like "1234-5". */
export interface NormalizedAccount {
  identificador: string;
  agencia: string;
  conta: string;
  titularidade: number;
  mci: string | number;
  mciPJ?: string | number;
  nomeCliente?: string;
  segmento?: string;
  logged?: boolean;
}
