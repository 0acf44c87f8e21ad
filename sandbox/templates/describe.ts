// How an area describes a journey for the template server, in its `sandbox.ts`:
//
//   export const journeys: SandboxJourney[] = [{
//     partnerName: 'cartoes',
//     serviceName: 'lib-crt-novo',
//     start: ({ params, customer }) => screen('FormVIZ', 'Liberar cartão', { items }, { footerParams }),
//     screens: { … }, // by `configName` or entry point
//     orders: { release: ({ params, password }) => done('Cartão liberado') },
//   }];
import type { Action, Configuration, Parameters, Params } from '@/templates/description/configuration';
import type { PartnerService } from '@/templates/description/operations';
import type { CustomerVisit } from '../bank/requests/answer';

export type JourneyVisit = Omit<CustomerVisit<unknown>, 'body'> & { params: Params };
type Describe = (visit: JourneyVisit) => Configuration;

export interface SandboxJourney {
  partnerName: string;
  serviceName: string;
  /** Can be used before the login. */
  forAnyone?: boolean;
  /** How the journey is presented in the list of partner services. */
  offer?: Pick<PartnerService, 'title' | 'description' | 'icon'>;
  /** Used for every entry point that isn't in `screens`. */
  start: Describe;
  screens?: Record<string, Describe>;
  /** Called by the action "order" and by the password button. Reading `password` refuses requests without one. */
  orders?: Record<string, Describe>;
}

export const screen = (name: string, title: string, templateParams: Params, more: Parameters = {}): Configuration => ({
  parameters: { name, templateParams, ...more, headerParams: { title, ...more.headerParams } },
});

export const goTo = (configName: string, requestParams?: Params): Action => ({
  name: 'navigation',
  params: { configName, requestParams },
});
export const orderOf = (configName: string, requestParams?: Params): Action => ({
  name: 'order',
  params: { configName, requestParams },
});
export const sheetOf = (key: string): Action => ({ name: 'openBottomSheet', params: { type: 'info', key } });
export const LEAVE: Action = { name: 'reset' };

export const linesOf = (facts: Record<string, string | false | undefined>) =>
  Object.entries(facts).flatMap(([label, value]) => (value ? { label, value } : []));

/** The result screen of an order. `again` is the label of a button that returns to the first screen of the journey. */
export function done(title: string, { again, ...told }: Params = {}): Configuration {
  const mainButton = again && { title: again, action: { name: 'reset', params: { goToFirstScreen: true } } };
  return screen(
    'IntroVIZ',
    '',
    { positive: true, title, ...told },
    { headerParams: { canGoBack: false }, footerParams: { mainButton } },
  );
}
