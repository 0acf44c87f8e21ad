import type { Journey } from '@/core/records';
import { having, templateServer } from '@/core/request';
import { revealHeld } from '@/core/user';
import { type Configuration, DEFAULT_LANGUAGE, type Params } from './configuration';
import { withoutNulls } from './reading';

/** Identifies a screen of a journey. */
export interface ScreenAddress {
  configName?: string;
  entryPoint?: string;
  versionFlow?: string;
  requestParams?: Params;
}

export interface ScreenRequest extends ScreenAddress {
  configParams: { partner?: string; partnerName: string; serviceName: string };
  /** Our version, so that the server doesn't use newer features. */
  ostrelMaxSupportedSDK: string;
  systemLocale: string;
}

/** Increase it with every new template, item type or action. */
const SDK_VERSION = '1.1.0';

const phoneLanguage = () => Intl.DateTimeFormat().resolvedOptions().locale || DEFAULT_LANGUAGE;

export function screenRequest(
  { partner, partnerName = '', serviceName = '', ...journey }: Journey,
  address: ScreenAddress,
): ScreenRequest {
  const { configName, entryPoint, versionFlow = journey.versionFlow } = address;
  const requestParams = revealHeld(address.requestParams ?? {});
  const abilities = { ostrelMaxSupportedSDK: SDK_VERSION, systemLocale: phoneLanguage() };
  const configParams = { partner, partnerName, serviceName };
  return { configParams, configName, entryPoint, versionFlow, requestParams, ...abilities };
}

/** The phone's language may change while the application is open. */
const describes = { guard: async () => ({ 'Accept-Language': phoneLanguage() }), read: withoutNulls<Configuration> };

export const fetchScreen = templateServer.post<ScreenRequest, Configuration>('v1/screen', describes);

const result = having('parameters');
/** Lets the bank carry out something. The answer describes the result screen. */
export const sendOrder = templateServer.post<ScreenRequest, Configuration>('v1/order', {
  ...describes,
  changes: true,
  read: (answer) => result.read(withoutNulls(answer)),
});

/** Finds the journey that replaces one of the application's screens. */
export const findRedirect = templateServer.post<{ redirectedScreen: string; userVersion: string }, Journey>('v1/redirect', {
  empty: 'Este serviço não está disponível agora.',
});

export interface PartnerService extends Journey {
  title: string;
  description: string;
  icon: string;
  loginRequired: boolean;
}

export const fetchServices = templateServer.post<void, PartnerService[], { services?: PartnerService[] }>('v1/services', {
  read: ({ services = [] }) => services,
});
