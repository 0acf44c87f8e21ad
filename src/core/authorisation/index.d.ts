/*
 * Describes to callers the one object they use to learn whether this device may move money and to
 * go on to a screen. The `is…` checks answer at once, while a promised boolean has to be awaited
 * before it is tested, because a promise itself is truthy.
 */
import type { Navigate } from '@/core/navigation';

export const AuthorizedBundleNavigation: {
  AUTORIZADO: "AUTORIZADO"; QUARENTENA: "QUARENTENA"; SEM_CONSULTA: "SEM_CONSULTA"; INICIALIZADO: "INICIALIZADO";
  NAO_AUTORIZADO: "NAO_AUTORIZADO"; MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS: string;
  /**
   * Both can be undefined until then, so readers must allow for that.
   */
  deviceId?: string; vskSessionId?: string;  // set by the start of the device-risk services
  isAuthorized(): boolean;  // everywhere
  isNotAuthorized(): boolean;  // everywhere
  isWithoutConsult(): boolean;
  checkAuthorization(callback: () => void): Promise<void>;  // everywhere
  proceedIfAuthorized(action: () => void, navigate?: Navigate): Promise<boolean>;
  navigate(screen: string, navigate: Navigate, params?: object): Promise<boolean>;  // everywhere
  navigateBundle(bundle: string, screen?: string, options?: { screen?: string; params?: object }, navigate?: Navigate): Promise<boolean>;
  actionCheckAuthorization(target?: string | (() => void), navigate?: Navigate, params?: object): void;
  actionNotAuthorized(navigate?: Navigate, params?: object): void;  // everywhere
  alertWithoutConsult(): void;
};

export {};
