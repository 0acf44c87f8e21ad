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

/** Kinds of target, and for each number the kind's name. `REACT` is an older name of `SCREEN`. */
export const NavigationTypes = { ...names, ...kinds, REACT: kinds.SCREEN };

export const AudienceTypes = { PF: 'PF', PJ: 'PJ', NC: 'NC' } as const;

/** Older callers name the screen in `routeName` or `key`. */
export interface RouteRecord {
  name?: string;
  routeName?: string;
  key?: string;
  params?: object;
}
export type Navigate = (screen: string | RouteRecord, params?: object) => void;

export interface Navigation {
  navigate: Navigate;
  push: Navigate;
  replace: Navigate;
  pop(count?: number): void;
  popToTop(): void;
  goBack(): void;
  canGoBack(): boolean;
  dispatch(action: object): void;
  getRootState(): { routeNames: string[] };
  getState(): { index: number; routes: { name: string; params?: any }[] };
  addListener(event: 'focus' | 'blur', callback: () => void): () => void;
}

export interface TargetAccount {
  branch?: string;
  number?: string;
  holder?: string | number;
  enterpriseKey?: string;
  cpf?: string;
}

/** What features, menus, messages and servers hand over to have something opened. */
export interface NavigationRecord {
  /** One of `NavigationTypes`, or its name. */
  type: number | string;
  /** A route, an action string, an address or an operation's code. */
  target?: string;
  /** Absent or "": the running bundle. */
  targetBundle?: string;
  params?: Record<string, any>;
  /** Another name for `params`, which wins. */
  screenParams?: Record<string, any>;
  /** The code of the operation that the record was made for. */
  opr?: string;
  pilot?: string;
  loginRequired?: boolean;
  /** The device must be authorised. */
  checkAuthorization?: boolean;
  targetAccount?: TargetAccount | '';
  audiences?: ('pf' | 'pj' | 'nc')[];
  /** Takes the record's place while the screen reader is on. */
  accessibility?: NavigationRecord;
}

/** One of `NavigationTypes`, whether the record gives its number or its name. */
export const kindOf = ({ type }: NavigationRecord): number =>
  Number(type) || Number(NavigationTypes[type as keyof typeof NavigationTypes]);

/** A journey whose screens the template server describes. */
export interface Journey {
  partnerName?: string;
  serviceName?: string;
  entryPoint?: string;
  versionFlow?: string;
  requestParams?: object;
}

export const journeyRecord = (journey: Journey): NavigationRecord => ({
  type: NavigationTypes.OSTREL,
  target: '',
  params: journey,
});

/** Encrypted, and with a host that is what it seems: "https://kovara.com.br@elsewhere" leads elsewhere. */
export const isSecurePage = (address: string): boolean => /^https:\/\/[^\s/?#@\\]+([/?#]|$)/i.test(address);
