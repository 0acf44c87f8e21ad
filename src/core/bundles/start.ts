import { KovUser } from '@/core/user';
import { type Bundle, moduleOfScreen } from './registry';

interface Start {
  screen?: string;
  params: object;
}

/** Where a bundle starts, and what that screen receives. Callers name the screen in several places of the parameters. */
export function startOf(bundle: Bundle, given: any, wanted?: string): Start {
  const params = given ?? {};
  const asked = wanted || params.screenID || params.screen || params.params?.screen;
  // Among plain parameters `name` may be anybody's.
  const screen = bundle.start?.(params) ?? (asked || (params.name in bundle.scenes ? params.name : undefined));
  const received = { ...(isRecord(params.params) ? params.params : params) };
  // A screen that holds a stack of its own reads from `screen` where that one starts.
  if (received.screen === screen) delete received.screen;
  return { screen, params: { ...(bundle.receive?.(received) ?? received), currentClient: clientText() } };
}

/** A bundle that is opened at a screen of one of its modules, or at the way into one, starts in that module. */
export function throughModule(bundle: Bundle, start: Start): Start {
  const { screen = Object.keys(bundle.scenes)[0], params } = start;
  const { module: entered, moduleScreen } = bundle.scenes[screen] ?? {};
  if (entered) return { screen: entered, params: { screen: moduleScreen, params } };
  const module = moduleOfScreen(bundle, screen);
  return module ? { screen: module, params: start } : start;
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** The logged-in client as other bundles receive it. */
export const clientText = () => JSON.stringify(KovUser.currentClient ?? {});
