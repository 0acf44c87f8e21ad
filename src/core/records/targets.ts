import type { AccountMode } from './accounts';
import type { Given, ScreenName } from './navigation';

const kinds = {
  SCREEN: 1,
  RENDER: 2,
  BROWSER: 3,
  WEBVIEW: 4,
  OPERATION: 5,
  OSTREL: 6,
  NATIVE_SCREEN: 7,
  EXTERNAL_APP: 8,
} as const;
const names: Record<number, string> = Object.fromEntries(Object.entries(kinds).map(([name, kind]) => [kind, name]));

/** Maps names of kinds to numbers, and numbers back to names. `REACT` is the old name of `SCREEN`. */
export const NavigationTypes = { ...names, ...kinds, REACT: kinds.SCREEN };

export const AudienceTypes = { PF: 'PF', PJ: 'PJ', NC: 'NC' } as const;

export interface TargetAccount {
  branch?: string;
  number?: string;
  holder?: string | number;
  enterpriseKey?: string;
  cpf?: string;
  /** Of a customer abroad. */
  chaveCliente?: string;
}

/** Describes something to open. Features, menus, messages and servers all use this format. */
export interface NavigationRecord {
  /** One of `NavigationTypes`, as its number or its name. */
  type: number | string;
  /** Depends on the type: a screen's name, an action, an address or an operation's code. */
  target?: string;
  /** The running bundle by default. */
  targetBundle?: string;
  params?: Record<string, any>;
  /** An older name for `params`. If both are there, `params` wins. */
  screenParams?: Record<string, any>;
  /** The operation's code, if the record was made from one. */
  opr?: string;
  pilot?: string;
  loginRequired?: boolean;
  checkAuthorization?: boolean;
  targetAccount?: TargetAccount | '';
  audiences?: Lowercase<AccountMode>[];
  /** Opened instead of this record while a screen reader is on. */
  accessibility?: NavigationRecord;
}

/** Returns the number, even if the record gives the kind by its name. */
export const kindOf = ({ type }: NavigationRecord): number =>
  Number(type) || Number(NavigationTypes[type as keyof typeof NavigationTypes]);

/** Opens a screen of this application. Its name and parameters are checked, unlike those of records from a server. */
export const screenRecord = <Name extends ScreenName>(target: Name, ...[params]: Given<Name>): NavigationRecord => ({
  type: NavigationTypes.SCREEN,
  target,
  params,
});

/** A journey whose screens are described by the template server. */
export interface TemplateJourney {
  /** Only some journeys have it, for example "VIP". The template server gets it as it is. */
  partner?: string;
  partnerName?: string;
  serviceName?: string;
  entryPoint?: string;
  versionFlow?: string;
  requestParams?: object;
}

export const journeyRecord = (journey: TemplateJourney): NavigationRecord => ({
  type: NavigationTypes.OSTREL,
  target: '',
  params: journey,
});

/** Accepts only HTTPS, and no user name before the host: "https://kovara.com.br@elsewhere" leads to "elsewhere". */
export const isSecurePage = (address: string): boolean => /^https:\/\/[^\s/?#@\\]+([/?#]|$)/i.test(address);
