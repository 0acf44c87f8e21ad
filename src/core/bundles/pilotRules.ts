import { FeatureFlag, PilotUser } from '@/core/features';
import { kit } from '@/core/ports';
import { BASE_BUNDLE } from './names';
import { needsWithin } from './registry';
import { firstMissing, type Missing, needsOf } from './rights';
import { fitsVersion, isVersionRule, VersionDataSource } from './versions';

export interface WantedScreen {
  name: string;
  params?: object;
}

type PilotRefusal = 'block' | 'pilot';
export type ScreenRefusal = PilotRefusal | Missing;
export type OnStop = (message: string, title: string, kind: PilotRefusal) => void;

/** Refuses a screen that isn't for this customer. The customer's pilots may also refuse it, or redirect it to another one. */
export function afterRules(wanted: WantedScreen, bundle: string, routeNames: readonly string[]): WantedScreen | ScreenRefusal {
  const needs = needsWithin(bundle, wanted.name) ?? needsOf({ target: wanted.name });
  return firstMissing(needs) ?? afterPilots(wanted, bundle, routeNames);
}

function afterPilots(wanted: WantedScreen, bundle: string, routeNames: readonly string[]): WantedScreen | PilotRefusal {
  // In the base bundle, pilots are only checked if the server has switched that on.
  if (bundle === BASE_BUNDLE && !FeatureFlag.isFeatureEnabledRuleException('ENABLE_INTERCEPTOR')) return wanted;
  const value = PilotUser.pilotListWithRoutes[wanted.name];
  if (!value) return wanted;
  if (value.toLowerCase() === 'restricaobloqueio') return 'block';
  if (value.toLowerCase() === 'restricaopiloto') return 'pilot';
  if (isVersionRule(value)) {
    const userVersion = VersionDataSource.sharedInstance.getVersion();
    if (!fitsVersion(value, userVersion)) return wanted;
    return { name: 'OstrelRedirect', params: { ...wanted.params, redirectedScreen: wanted.name, userVersion } };
  }
  return routeNames.includes(value) && routeNames.includes(wanted.name) ? { ...wanted, name: value } : wanted;
}

const texts: Record<PilotRefusal, [message: string, title: string]> = {
  block: [
    'Caso ocorra novamente, entre em contato com seu Gerente de Relacionamento.',
    'Aconteceu um problema técnico, tente mais tarde.',
  ],
  pilot: ['Estamos ajustando essa funcionalidade. Em breve, teremos uma nova experiência!', 'Vem novidade aí!'],
};

const interceptorAlert: OnStop = (message, title, kind) =>
  kit().KovAlert.alert(message, kind === 'block' ? 'ERROR' : 'INFO', title);

let baseOnStop = interceptorAlert;

/** Lets the base bundle show its own message when a screen is refused. */
export function navigationInterceptor(_routes: object, _actions: object, onStop: OnStop): void {
  baseOnStop = onStop;
}

/**
 * Tells the customer that the screen was refused. It waits until the navigation has ended, otherwise the message would be lost.
 */
export function tellRefusal(refusal: ScreenRefusal, bundle: string) {
  if (refusal === 'block' || refusal === 'pilot') {
    const onStop = bundle === BASE_BUNDLE ? baseOnStop : interceptorAlert;
    setTimeout(() => onStop(...texts[refusal], refusal));
  } else void import('./refusals').then(({ tellMissing }) => tellMissing(refusal));
}
