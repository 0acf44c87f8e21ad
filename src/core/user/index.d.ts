import type { AccountPF, AccountRecord, ClientRecord, CompanyAccount } from '@/core/accounts';

export type DeviceStatus = "AUTORIZADO" | "QUARENTENA" | "SEM_CONSULTA" | "INICIALIZADO" | "NAO_AUTORIZADO";

export const KovUser: {
  readonly mci: string;  // everywhere: customer number as text, "" when nobody is logged in
  currentClient?: ClientRecord;  // everywhere
  account?: AccountRecord;  // everywhere: the account in use
  currentAccountPFFromPJ?: AccountPF;  // everywhere: individual account that a company login works on
  accountListPJ: CompanyAccount[];  // everywhere
  statusAuthorizationFinancialTransactions: DeviceStatus;  // everywhere
  serverDate: string | null;  // everywhere: "YYYY-MM-DD-HH.mm.ss.SSS", null when the server gave none
  isUserLoggedIn(): boolean;  // everywhere
  isPJ(): boolean;  // everywhere
  isNaoCorrentista(): boolean;  // everywhere
  isBrotal(): boolean;  // everywhere: youth account, type "17"
  isContaPoupanca(): boolean;  // everywhere: savings account, type "11"
  readonly agencia: string;  // branch with check digit, "1234-5"
  readonly pilot: string[];  // pilot names of the account in use
  idhForPJAccoutPF?: string; enterpriseName?: string; quarantineData?: any;
  exibeAvisoVersaoApp: boolean; lightLogin: boolean;
  update(client?: ClientRecord, account?: AccountRecord): void;  // an absent argument keeps the held one
  clear(): void;  // logout
};
export function addUpdateCurrentClientObserver(id: string, callback: (client?: ClientRecord) => void): () => void;
export const KovSessionController: { addSubscription(callback: () => void): () => void; registerUserActivity(): void };
export function keepSecret(value: string): string;  // gives a handle
export function takeSecret(handle: string): string | undefined;  // once

export {};
