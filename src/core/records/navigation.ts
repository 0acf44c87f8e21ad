/**
 * Every screen by its name, with the parameters that it is opened with. It is filled from the bundles' tables
 * (`src/bundles/base/known-screens.ts`), so a new screen joins by its line in a table.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the bundles add the members
export interface Screens {}
export type ScreenName = keyof Screens;

/**
 * What a screen receives. `Params` are the parameters that it is opened with, and `navigate` asks every caller for them. They
 * never hold secrets, functions or files.
 */
export interface ScreenProps<Params = object> {
  navigation: Navigation;
  /** `params` is empty, never absent, if the screen was opened without any. */
  route: { key?: string; name: string; params: Params };
}

/** Every screen may be opened with these too. */
interface AlwaysAllowed {
  /** False shows the screen at once. */
  animated?: boolean;
  /** What reports about the screen tell of the way to it. */
  trackingOptions?: { eventPrefix?: string; customParams?: object };
}

type SuitsAll<Name extends ScreenName> = (Name extends unknown ? (params: Screens[Name]) => void : never) extends (
  params: infer Params,
) => void
  ? Params
  : never;

/** The parameters of a screen. Of several names: what suits each of these screens. */
export type ParamsOf<Name extends ScreenName> = SuitsAll<Name> & AlwaysAllowed;

/** The parameters as the last argument of a function. It may be left out if the screen does without. */
export type Given<Name extends ScreenName> = object extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

export type Navigate = <Name extends ScreenName | (string & {})>(
  screen: Name,
  ...params: Name extends ScreenName ? Given<Name> : [params?: object]
) => void;

interface UncheckedRoute {
  name: string;
  params?: object;
}
type UncheckedNavigate = (screen: string | UncheckedRoute, params?: object) => void;

/** For screens whose names only a server or a table knows. Their parameters are not checked. */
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
  getState(): { index: number; routes: { name: string; params?: any }[] };
  addListener(event: 'focus' | 'blur', callback: () => void): () => void;
}
