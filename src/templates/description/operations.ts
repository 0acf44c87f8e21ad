import type { TemplateJourney } from '@/core/records';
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
  { partner, partnerName = '', serviceName = '', ...journey }: TemplateJourney,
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

/** Chosen by the application, so that it can ask for the order's result even if it never got an answer. */
interface OrderName {
  orderId: string;
}

const result = having('parameters');
const ofOrder = {
  ...describes,
  headers: { 'X-Order-Id': '{orderId}' },
  read: (answer: Configuration) => result.read(withoutNulls(answer)),
};

/** Lets the bank carry out something. The answer describes the result screen. */
export const sendOrder = templateServer.post<ScreenRequest & Partial<OrderName>, Configuration>('v1/order', {
  ...ofOrder,
  changes: true,
});

/** The result screen of an order that the bank has carried out. Fails for all others. */
export const findResult = templateServer.post<OrderName, Configuration>('v1/order/result', ofOrder);

/** Finds the journey that replaces one of the application's screens. */
export const findRedirect = templateServer.post<{ redirectedScreen: string; userVersion: string }, TemplateJourney>(
  'v1/redirect',
  {
    empty: 'Este serviço não está disponível agora.',
  },
);

export interface PartnerService extends TemplateJourney {
  title: string;
  description: string;
  icon: string;
  loginRequired: boolean;
}

export const fetchServices = templateServer.post<void, PartnerService[], { services?: PartnerService[] }>('v1/services', {
  read: ({ services = [] }) => services,
});
