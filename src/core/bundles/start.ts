import { KovUser } from '@/core/user';
import { type Bundle, moduleOfScreen } from './registry';

export interface Start {
  screen?: string;
  params: object;
}

/**
 * Decides on which screen a bundle starts and what that screen receives. Callers pass the screen's name in several different
 * members.
 */
export function startOf(bundle: Bundle, given: any, wanted?: string): Start {
  const params = given ?? {};
  const asked = wanted || params.screenID || params.screen || params.params?.screen;
  // `name` may also be ordinary data, such as the customer's name, so it only counts if a screen is called that.
  const screen = bundle.start?.(params) ?? (asked || (params.name in bundle.scenes ? params.name : undefined));
  const received = { ...(isRecord(params.params) ? params.params : params) };
  // If the start screen holds a module, `screen` names the screen inside that module, and must stay.
  if (received.screen === screen) delete received.screen;
  return { screen, params: { ...(bundle.receive?.(received) ?? received), currentClient: clientText() } };
}

/** If the wanted screen belongs to a module, or is the way into one, the bundle starts inside that module. */
export function throughModule(bundle: Bundle, start: Start): Start {
  const { screen = Object.keys(bundle.scenes)[0], params } = start;
  const { module: entered, moduleScreen } = bundle.scenes[screen] ?? {};
  if (entered) return { screen: entered, params: { screen: moduleScreen, params } };
  const module = moduleOfScreen(bundle, screen);
  return module ? { screen: module, params: start } : start;
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Other bundles expect the logged-in client as JSON text. */
export const clientText = () => JSON.stringify(KovUser.currentClient ?? {});
