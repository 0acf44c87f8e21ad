/**
 * Every screen by its name, with its parameters. The type is filled from the bundles' tables
 * (`src/bundles/base/known-screens.ts`), so a new screen only needs a line in a table.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the bundles add the members
export interface Screens {}
export type ScreenName = keyof Screens;

/**
 * The properties of a screen. `Params` are its parameters, which `navigate` requires from every caller. Pass ids instead of
 * secrets, functions and files.
 */
export interface ScreenProps<Params = unknown> {
  navigation: Navigation;
  /** An empty object if the screen was opened without parameters. */
  route: { key?: string; name: string; params: Params };
}

declare const opening: unique symbol;

/**
 * Marks the parameters of a screen that can be a step of a flow. Only whoever starts the journey there has to pass `Params`: within
 * the journey the screen gets none of them.
 */
export interface OpenedWith<Params> {
  [opening]?(params: Params): void;
}

/** Parameters that every screen accepts. */
export interface AlwaysAllowed {
  /** False opens the screen without an animation. */
  animated?: boolean;
  /** `eventPrefix` is put before the screen's name when its view is reported. `customParams` say where the customer came from. */
  trackingOptions?: { eventPrefix?: string; customParams?: object };
}

type SuitsAll<Name extends ScreenName> = (Name extends unknown ? (params: Screens[Name]) => void : never) extends (
  params: infer Params,
) => void
  ? Params
  : never;

/** The parameters of a screen. For several names: those that are valid for all of these screens. */
export type ParamsOf<Name extends ScreenName> = SuitsAll<Name> & AlwaysAllowed;

/**
 * The parameters as the last argument of a function. It's optional if the screen doesn't require any. `Added` are those that the
 * function adds by itself.
 */
export type Given<Name extends ScreenName, Added extends PropertyKey = never> =
  object extends Without<Name, Added> ? [params?: Without<Name, Added>] : [params: Without<Name, Added>];
type Without<Name extends ScreenName, Added extends PropertyKey> = [Added] extends [never]
  ? ParamsOf<Name>
  : Omit<ParamsOf<Name>, Added>;

/** The screens that can be opened with these parameters, by default those that need none. */
export type ScreenFor<Params = object> = { [Name in ScreenName]: Params extends ParamsOf<Name> ? Name : never }[ScreenName];

export type Navigate = <Name extends ScreenName>(screen: Name, ...params: Given<Name>) => void;

declare const isChecked: unique symbol;

/** A screen on the stack. New ones for `KovNavigation.reset` are made with `routeTo`. */
export interface Route {
  key?: string;
  name: string;
  params?: any;
  [isChecked]: true;
}

export const routeTo = <Name extends ScreenName>(name: Name, ...[params]: Given<Name>) => ({ name, params }) as Route;

interface UncheckedRoute {
  name: string;
  params?: object;
}
export type UncheckedNavigate = (screen: string | UncheckedRoute, params?: object) => void;

/** For screens whose names only come from a server or a table. Their parameters aren't checked. */
export const unchecked = (navigation: Navigation) =>
  navigation as unknown as Record<'navigate' | 'push' | 'replace', UncheckedNavigate>;

export interface Navigation {
  navigate: Navigate;
  /** Opens the screen a second time if it is open already. */
  push: Navigate;
  replace: Navigate;
  pop(count?: number): void;
  popToTop(): void;
  goBack(): void;
  canGoBack(): boolean;
  dispatch(action: object): void;
  getRootState(): { routeNames: string[] };
  getState(): { index: number; routes: Route[] };
  addListener(event: 'focus' | 'blur', callback: () => void): () => void;
}
