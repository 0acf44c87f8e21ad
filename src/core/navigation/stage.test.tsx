/*
 * Drives a rendered bundle stage and checks which screens the customer sees, with which parameters
 * and in which bundle. The scenes are registered once for all tests, and each drawn scene leaves
 * its latest `navigation` in `given`, through which the tests navigate as that screen would. Steps
 * run through `go`, and `sees` then waits for the result. It looks for headings by role, which
 * leaves out layers that are hidden from screen readers. Bundles, the user and registered
 * listeners live outside React, so tests have to put them back in order themselves.
 */
import { StackActions } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { BackHandler, Text, TextInput } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  BUNDLES,
  BundleManager,
  closeBundles,
  hasScreen,
  KovApplicationContext,
  KovBundleNavigation,
  loadAppVersion,
  screensFor,
} from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccessibilityUtil } from '@/core/device';
import { visitAnotherApp } from '@/core/device/testing';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { isRepeated, type Kit, kit, registerBringer, registerKit, rememberPress } from '@/core/ports';
import { useAnswer } from '@/core/query';
import { laterOn } from '@/core/query/testing';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import {
  BundleStage,
  KovNavigation,
  KovNavigationManager,
  type Navigation,
  NavigationBackHandler,
  navigationInterceptor,
  type Route,
  unchecked,
} from '.';

const { phone } = startSandbox();
const alert = vi.fn();
const description = vi.fn();
/**
 * Both callbacks are texts that can be pressed, so a test can find them by their label and choose
 * how to go on.
 */
const ScreenFailure: Kit['ScreenFailure'] = ({ onTryAgain, onBack }) => (
  <>
    <Text onPress={onTryAgain}>Tentar de novo</Text>
    <Text onPress={onBack}>Voltar</Text>
  </>
);
// The current kit is spread first, so that everything except the alerts and the failure screen
// stays as it was.
registerKit({ ...kit(), KovAlert: { ...kit().KovAlert, alert, description }, ScreenFailure } as Kit);

const routeOf = (name: string, params?: object) => ({ name, params }) as Route;

// The last `navigation` that each screen received.
const given: Record<string, any> = {};
/**
 * The heading is for `sees`, the JSON for `parametersOf`, and the field can hold the focus.
 * Missing parameters become `null`, because `JSON.stringify(undefined)` gives no text that could
 * be parsed again.
 */
const plain = (name: string) => ({
  screen({ navigation, route }: any) {
    given[name] = navigation;
    return (
      <>
        <Text role="heading">{name}</Text>
        <Text testID={`${name} parameters`}>{JSON.stringify(route.params ?? null)}</Text>
        <TextInput accessibilityLabel={`${name} field`} />
      </>
    );
  },
});
const table = (...names: string[]) => Object.fromEntries(names.map((name) => [name, plain(name)]));

const contactScenes = table('Contact', 'Phone');
/**
 * Contacts draws a module of its own inside the transfer module, so that the tests can tell the
 * inner one from the outer one.
 */
const transferScenes = {
  ...table('Whom', 'Amount'),
  Contacts: { screen: () => <KovNavigationManager scenes={contactScenes} moduleName="contacts" /> },
};
defineBundle({
  name: BUNDLES.LOGIN,
  scenes: {
    ...table('Home', 'List', 'Detail', 'OstrelRedirect', 'LoginContainer', 'Result'),
    Transfer: {
      // The outer route's parameters choose the start of the module: `{ screen: 'Amount', params:
      // { cents: 100 } }` starts it at Amount with `{ cents: 100 }`.
      screen: ({ route: { params } }) => (
        <KovNavigationManager scenes={transferScenes} moduleName="transfer" screen={params?.screen} params={params?.params} />
      ),
    },
  },
  shared: table('Document'),
});
// Several names exist more than once on purpose. `Home` is in the base bundle and in both modules
// here, and `Value` is shared here but an ordinary scene of pix, so a test can see which one wins.
// Quote draws nothing itself, because it leads into the module `car`.
defineBundle({
  name: 'insurance',
  isBusiness: true,
  scenes: { ...table('Policies'), Quote: { screen: () => null, module: 'car' } },
  shared: table('Value'),
  modules: { life: table('Life', 'Home'), car: table('Car', 'Home') },
});
defineBundle({
  name: 'pix',
  isBusiness: true,
  scenes: table('Value', 'Receipt', 'PilotReceipt'),
  modules: { keys: table('Keys', 'NewKey') },
});
// Unlike pix, this one isn't marked as a business bundle, which changes what going back with a
// reload does.
defineBundle({ name: 'cards', scenes: table('Cards', 'Card') });

/** Waits until the customer sees exactly these screens, with all animations done. */
const sees = (...names: string[]) =>
  waitFor(() => expect(screen.getAllByRole('heading').map((heading) => heading.textContent)).toEqual(names));
/**
 * A screen may be on the stage several times, for example Cards above Cards. The last match is the
 * one opened most recently.
 */
const parametersOf = (name: string) => JSON.parse(screen.getAllByTestId(`${name} parameters`).at(-1)?.textContent ?? '');
/**
 * `void` drops the result of the step, so a promise it returns isn't awaited here. What follows
 * has to wait for the outcome, mostly with `sees`.
 */
const go = (step: () => unknown) => act(async () => void step());
/**
 * Escape reaches the listeners of `BackHandler` in the browser, so it stands for the back button
 * of a phone.
 */
const pressBack = () => go(() => fireEvent.keyDown(window, { key: 'Escape' }));

beforeEach(async () => {
  vi.clearAllMocks();
  // Cleared before the stage is drawn, so that pilots of an earlier test can't change how this one
  // starts.
  KovUser.clear();
  render(<BundleStage />);
  await sees('Home');
});
afterEach(() => {
  // The condition accepts any bundle, so none is left open for the next test.
  closeBundles(() => true);
  cleanup();
});

test('bundles open on top of each other, and going back closes the nearest screen', async () => {
  const exit = vi.spyOn(BackHandler, 'exitApp');
  await go(() => given.Home.navigate({ routeName: 'List', params: { id: 1 } }));
  await sees('List');
  const field = screen.getByLabelText('List field');
  field.focus();

  await go(() => BundleManager.openBundle('pix', { params: { value: 5 } }));
  await sees('Value');
  expect(KovApplicationContext.currentBundle).toBe('pix');
  expect(document.activeElement).not.toBe(field);
  // The focus has gone at once, but `inert` is set only after the new bundle has slid in, 200
  // milliseconds later, so this check has to wait.
  await waitFor(() => expect(field.closest('[inert]')).toBeTruthy());
  expect([given.List.isFocused(), given.Value.isFocused()]).toEqual([false, true]);
  expect(parametersOf('Value')).toEqual({ value: 5, currentClient: '{}' });

  // This field gets its focus back further below although it was blurred before Receipt opened.
  // The layer remembers the element that was focused last, and not the one that is active when it
  // gets covered.
  const amount = screen.getByLabelText('Value field');
  amount.focus();
  amount.blur(); // a loader takes the focus before the next screen opens
  await go(() => given.Value.push('Receipt'));
  await sees('Receipt');
  expect(document.activeElement).not.toBe(amount);
  const own = vi.fn();
  // Both handlers share `own`, so its count shows that one press runs just one of them. `own`
  // returns nothing, and still the screen stays open.
  const older = NavigationBackHandler.createNavigationBackHandler(given.Receipt, own);
  const handler = NavigationBackHandler.createNavigationBackHandler(given.Receipt, own);
  // Listeners are asked from the newest to the oldest, and `true` ends the round. So the first
  // press stops at the overlay, and only the second one, after its removal, gets to `own`.
  const overlay = vi.fn(() => true);
  const above = BackHandler.addEventListener('hardwareBackPress', overlay);
  await pressBack();
  above.remove();
  await pressBack();
  expect([overlay.mock.calls.length, own.mock.calls.length]).toEqual([1, 1]);
  // A swipe arrives as a pop action for this stack and not as a press of the back button. The
  // handler has to hold it back as well, which brings `own` to two calls.
  const swipe = { ...StackActions.pop(), target: given.Receipt.getState().key };
  await go(() => given.Receipt.dispatch(swipe));
  await sees('Receipt');
  handler.removeListeners();
  older.removeListeners();
  expect(own).toHaveBeenCalledTimes(2);

  // With both handlers removed, going back closes screens again: first Receipt, then Value
  // together with its bundle, then List.
  await pressBack();
  await sees('Value');
  expect(document.activeElement).toBe(amount);
  await pressBack();
  await sees('List');
  expect(document.activeElement).toBe(field);
  await pressBack();
  await sees('Home');
  // Home is the last screen, so this press must neither close it nor leave the app.
  await pressBack();
  await sees('Home');
  expect(exit).not.toHaveBeenCalled();
});

test('views are reported with the prefix that the screen was opened with', async () => {
  // Drops what was reported before, so that the comparison below sees just the views of this test.
  phone.reported.length = 0;
  await go(() => given.Home.navigate('List', { trackingOptions: { eventPrefix: 'cdc2997' } }));
  await sees('List');
  await go(() => given.List.navigate('Detail'));
  await sees('Detail');
  // Detail was opened without a prefix, so it adds no view. The prefix of List isn't handed on to
  // the next screen.
  expect(phone.reported.filter(([operation]) => operation === 'sendPiwikView')).toEqual([['sendPiwikView', 'cdc2997/List']]);
});

test("a screen is told when another bundle covers it and when it's visible again", async () => {
  // Home stays on top of its own stack the whole time. What changes is the bundle in front of it,
  // and that has to be announced with the same events as a change within the stack.
  const heard: string[] = [];
  for (const event of ['focus', 'blur']) given.Home.addListener(event, () => heard.push(event));
  await go(() => BundleManager.openBundle('pix'));
  await sees('Value');
  await go(() => given.Value.goBack());
  await sees('Home');
  expect(heard).toEqual(['blur', 'focus']);
});

// After the title come the bundle, whether a second screen is opened in it, the argument of
// `goBack`, the screen at the end, and whether the home data is updated. In the third row pix
// shows Receipt above Value, and `goBack(true)` skips Value, ends at Home and asks for one update.
// In the fourth row cards just goes from Card to Cards, without an update.
test.each([
  ['going back in a business bundle closes a screen', 'pix', true, false, 'Value', false],
  ['going back on its first screen closes the bundle', 'pix', false, false, 'Home', false],
  ['if widgets have to be reloaded, the bundle closes immediately', 'pix', true, true, 'Home', true],
  ['another bundle pops while it can', 'cards', true, true, 'Cards', false],
  ['another bundle closes at its first screen', 'cards', false, true, 'Home', true],
])('%s', async (_, bundle, isDeep, reload, end, reloads) => {
  const update = vi.fn();
  // The event bus outlives the test, so the subscription is ended again below.
  const stop = EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_HOME_DATA, 'test', update);
  await go(() => BundleManager.openBundle(bundle));
  await sees(bundle === 'pix' ? 'Value' : 'Cards');
  if (isDeep) await go(() => unchecked(KovNavigation.navigation as Navigation).navigate(bundle === 'pix' ? 'Receipt' : 'Card'));
  if (isDeep) await sees(bundle === 'pix' ? 'Receipt' : 'Card');

  await go(() => KovNavigation.goBack(reload));
  await sees(end);
  expect(update).toHaveBeenCalledTimes(reloads ? 1 : 0);
  stop();
});

test('the second tap of a double tap is ignored, but after coming back a press counts at once, and a screen reader is where it was', async () => {
  const reader = vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  const focused = vi.spyOn(AccessibilityUtil, 'focusOnView').mockReturnValue();
  const button = {};
  // The object identifies the button, and the text takes the place of its view, so that the last
  // check can recognise what got the focus.
  rememberPress(button, 'the button');
  await go(() => given.Home.push('List'));
  await sees('List');
  expect(isRepeated(button, 2000)).toBe(true);
  await pressBack();
  await sees('Home');
  // The limit is the same 2000 as above. So the different answer comes from the return to Home,
  // which makes the last press count no longer.
  expect(isRepeated(button, 2000)).toBe(false);
  expect(focused.mock.lastCall?.[0]).toBe('the button');
  // `vi.clearAllMocks` in `beforeEach` forgets the calls but keeps the replaced behaviour, so it
  // has to be undone here.
  reader.mockRestore();
  focused.mockRestore();
});

test('closing bundles calls the waiting callbacks and returns to where the customer came from', async () => {
  const closed: string[] = [];
  await go(() => given.Home.navigate('List'));
  await go(() => KovBundleNavigation.openBundleWithCloseCallback('pix', '', { screen: 'Receipt' }, () => closed.push('pix')));
  await go(() => KovBundleNavigation.openBundleWithCloseCallback('cards', '', { screen: 'Card' }, () => closed.push('cards')));
  await sees('Card');
  // The callback that cards was opened with runs first, then the one given here. Pix stays open
  // below, and its callback keeps waiting.
  await go(() => KovBundleNavigation.closeBundle(() => closed.push('done')));
  await sees('Receipt');
  // This closes pix, whose callback is therefore the last in the list, and also List, which was
  // above Home in the base bundle.
  await go(() => KovBundleNavigation.closeToInitialAppScreen());
  await sees('Home');
  expect(closed).toEqual(['cards', 'done', 'pix']);
});

test('navigation finds a screen in the current bundle, in the base bundle below, or in its own bundle', async () => {
  await go(() => given.Home.navigate('List'));
  await sees('List');
  // The base bundle has no Receipt, so pix is opened for it. That is why `currentClient` joins the
  // parameters.
  await go(() => given.List.navigate('Receipt', { id: 3 }));
  await sees('Receipt');
  expect(parametersOf('Receipt')).toEqual({ id: 3, currentClient: '{}' });
  // Analytics only count redirections of operations.
  expect(JSON.stringify(phone.reported)).not.toContain('ROUTE_REDIRECTED');

  // Detail belongs to the base bundle, but it opens on top of Receipt, and pix remains the current
  // bundle.
  await go(() => given.Receipt.navigate('Detail'));
  await sees('Detail');
  expect(KovApplicationContext.currentBundle).toBe('pix');
  await go(() => given.Detail.navigate('Nowhere'));
  await waitFor(() => expect(description).toHaveBeenCalledWith('Não foi possível apresentar esta tela...', 'Ops...'));

  // Unlike Detail, Home isn't put on top of the others. The navigator in front has a single route
  // afterwards, so List is gone too.
  await go(() => given.Detail.navigate('Home'));
  await sees('Home');
  expect(KovNavigation.navigation?.getState().routes).toHaveLength(1);
});

test('logging out in any bundle closes everything', async () => {
  await go(() => given.Home.navigate('List'));
  await go(() => BundleManager.openBundle('pix'));
  await go(() => BundleManager.openBundle('cards'));
  await sees('Cards');
  // Other screens of the base bundle open as a new copy inside the running bundle.
  await go(() => KovNavigation.reset(0, [routeOf('Result')]));
  await sees('Result');
  expect(KovApplicationContext.currentBundle).toBe('cards');
  // Unlike Result, the login screen doesn't open inside cards. All bundles above the base bundle
  // close, its stack is down to one route, and the parameters arrive without a `currentClient`.
  await go(() => KovNavigation.reset(0, [routeOf('LoginContainer', { chooseAccess: true })]));
  await sees('LoginContainer');
  expect(KovApplicationContext.currentBundle).toBe(BUNDLES.LOGIN);
  expect(KovNavigation.navigation?.getState().routes).toHaveLength(1);
  expect(parametersOf('LoginContainer')).toEqual({ chooseAccess: true });
});

test('a module is a separate stack within a screen, with its own start and exit', async () => {
  await go(() => given.Home.navigate('Transfer', { screen: 'Amount', params: { cents: 100 } }));
  await sees('Amount');
  expect(parametersOf('Amount')).toEqual({ cents: 100 });
  // Home lies below in the outer stack, but only the module's own stack counts, and Amount is its
  // first screen.
  expect(KovNavigation.canModuleGoBack()).toBe(false);
  await go(() => given.Amount.navigate('Whom'));
  await sees('Whom');
  expect(KovNavigation.moduleNavigators.transfer.getState().routes).toHaveLength(2);
  await go(() => KovNavigation.moduleBack());
  await sees('Amount');

  await go(() => given.Amount.navigate('Contacts'));
  await sees('Contact');
  await go(() => given.Contact.push('Phone'));
  await sees('Phone');
  expect(KovNavigation.canModuleGoBack()).toBe(true);
  // Without a name, the innermost module closes. Contact and Phone go together, and the transfer
  // module around them stays at Amount.
  await go(() => expect(KovNavigation.moduleClose()).toBe(true));
  await sees('Amount');

  await go(() => given.Amount.navigate('Detail'));
  await sees('Detail');
  await go(() => given.Detail.navigate('Transfer', { screen: 'Whom' }));
  await sees('Whom');
  await go(() => given.Whom.navigate('Detail'));
  await sees('Detail');
  // Detail covers the module now, so the module is closed by its name. Detail goes with it, and
  // the customer is back at Home instead of at an earlier Amount or Detail.
  await go(() => expect(KovNavigation.moduleClose('transfer')).toBe(true));
  await sees('Home');
  expect(KovNavigation.moduleNavigators).not.toHaveProperty('transfer');
  expect(KovNavigation.moduleClose('transfer')).toBe(false);

  // The third argument names the module, and `screen` in the parameters picks the start within it,
  // here NewKey instead of the first scene, Keys.
  await go(() => BundleManager.openBundle('pix', { params: { screen: 'NewKey' } }, 'keys'));
  await sees('NewKey');
  // The reset leaves Keys as the module's only screen, so there is nothing to go back to within
  // it.
  await go(() => KovNavigation.moduleResetTo(routeOf('Keys', { fresh: true })));
  await sees('Keys');
  expect(parametersOf('Keys')).toEqual({ fresh: true });
  expect(KovNavigation.canModuleGoBack()).toBe(false);
  expect(KovNavigation.moduleClose()).toBe(false); // there is no screen below it, so the caller has to close the bundle
});

/**
 * Each entry becomes one rule. The key is the screen it applies to, and the value says what
 * happens there: a refusal, a condition on the app's version, or the name of another screen.
 */
const pilots = (routes: Record<string, string>) => {
  const pilotList = Object.entries(routes).map(([textoUrlPadrao, textoUrlDesvio]) => ({ textoUrlPadrao, textoUrlDesvio }));
  KovUser.update({ mci: 1, accounts: [] } as any, { idAccount: 'a', pilotList } as any);
};
const told = async () => {
  await waitFor(() => expect(alert).toHaveBeenCalledOnce());
  // Taking the call out of the list lets `toHaveBeenCalledOnce` succeed again for the next alert
  // of the same test.
  return alert.mock.calls.pop();
};
/**
 * The arguments of the alert in their order: text, kind and title.
 */
const blocked = [
  'Caso ocorra novamente, entre em contato com seu Gerente de Relacionamento.',
  'ERROR',
  'Aconteceu um problema técnico, tente mais tarde.',
];
const inPilot = ['Estamos ajustando essa funcionalidade. Em breve, teremos uma nova experiência!', 'INFO', 'Vem novidade aí!'];

test("a screen that is refused can't be opened in any way", async () => {
  await go(() => BundleManager.openBundle('pix'));
  await sees('Value');
  // The case of a rule doesn't matter: this spelling blocks Receipt just as the one in small
  // letters blocks Home in the next test. Value has no rule, so it can stay in view while the
  // others are refused.
  pilots({ Receipt: 'RestricaoBloqueio', Cards: 'restricaopiloto' });
  const { navigate, push, replace, dispatch } = given.Value;
  // The reset also contains Value, which is allowed, but one refused route stops all of it. The
  // plain action has to be caught as well, although it doesn't go through `navigate`, `push` or
  // `replace`.
  const roads = [
    () => navigate('Receipt'),
    () => push('Receipt'),
    () => replace('Receipt'),
    () => KovNavigation.reset(1, [routeOf('Value'), routeOf('Receipt')]),
    () => dispatch({ type: 'POP_TO', payload: { name: 'Receipt' } }),
    () => BundleManager.openBundle('pix', { screen: 'Receipt' }),
  ];
  for (const road of roads) {
    await go(road);
    expect(await told()).toEqual(blocked);
    await sees('Value');
  }
  // Cards is the first screen of its bundle, so refusing it keeps the whole bundle closed, this
  // time with the friendlier notice.
  await go(() => BundleManager.openBundle('cards'));
  expect(await told()).toEqual(inPilot);
  await sees('Value');
});

test('a pilot can replace a screen with another one', async () => {
  // Rules with `versao:` are compared with the version of the app, 9.4.0 here, so it has to be
  // loaded first.
  await loadAppVersion();
  // 9.4.0 is below 99.0.0, so the rule for Card applies and a journey replaces it. The rule for
  // Cards asks for 99.0.0 or more, so Cards opens as usual. NotHere isn't a screen, so Value opens
  // itself.
  pilots({
    Receipt: 'PilotReceipt',
    Value: 'NotHere',
    Card: 'versao:<99.0.0',
    Cards: 'versao:>=99.0.0',
    Home: 'restricaobloqueio',
    List: 'Detail',
  });
  await go(() => BundleManager.openBundle('pix', { params: { id: 1 } }, 'Receipt'));
  await sees('PilotReceipt');
  expect(parametersOf('PilotReceipt')).toMatchObject({ id: 1 });
  await go(() => given.PilotReceipt.navigate('Value'));
  await sees('Value');

  await go(() => BundleManager.openBundle('cards'));
  await sees('Cards');
  // The journey's screen gets the parameters meant for Card, and with them the name of the
  // replaced screen and the version.
  await go(() => given.Cards.push('Card', { id: 2 }));
  await sees('OstrelRedirect');
  expect(parametersOf('OstrelRedirect')).toEqual({ id: 2, redirectedScreen: 'Card', userVersion: '9.4.0' });

  // In the base bundle, pilots are only checked if the server has switched that on.
  await go(() => KovBundleNavigation.goBackToLoginBundle());
  await sees('Home');
  // The rule for List would lead to Detail, but the switch is still off, so List itself opens.
  await go(() => given.Home.navigate('List'));
  await sees('List');
  QelParametersPersistenceAS.qelParameters = { ENABLE_INTERCEPTOR: 'true' };
  const onStop = vi.fn();
  // From here on the third argument hears of refusals in the base bundle, with text, title and
  // kind.
  navigationInterceptor({}, {}, onStop);
  await go(() => given.List.replace('Home'));
  await waitFor(() => expect(onStop).toHaveBeenCalledWith(blocked[0], blocked[2], 'block'));
  // The same rule that had no effect above applies now that the switch is on.
  await go(() => given.List.push('List'));
  await sees('Detail');
  // These parameters are shared by all tests, so the switch must not stay on.
  QelParametersPersistenceAS.qelParameters = {};
});

test("if the start screen doesn't exist, the first one opens with its parameters", async () => {
  // `Nowhere` isn't a scene of cards, so `useStart` falls back to the first one, keeps the `id`
  // and tells the customer.
  await go(() => BundleManager.openBundle('cards', { params: { id: 4 } }, 'Nowhere'));
  await sees('Cards');
  expect(parametersOf('Cards')).toMatchObject({ id: 4 });
  expect(description).toHaveBeenCalledWith('Não foi possível apresentar esta tela...', 'Ops...');
  // Later visits don't get the parameters of the start.
  await go(() => given.Cards.push('Cards'));
  expect(parametersOf('Cards')).toEqual({});
});

test("if a screen's code can't be loaded, the customer can try again or go back, and it opens once it's there", async () => {
  // React logs errors that reach an error boundary, and here they are expected.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isOnline = false;
  // `isOnline` is read on each call, so the same loader can fail first and succeed later.
  const load = vi.fn(async () => {
    if (!isOnline) throw new Error('offline');
    return { default: plain('Late').screen };
  });
  defineBundle({ name: 'late', scenes: { ...table('Early'), ...screensFor('everybody', { Late: load, Later: load }) } });
  await go(() => BundleManager.openBundle('late'));
  await sees('Early');
  await go(() => given.Early.navigate('Late'));
  await go(async () => fireEvent.click(await screen.findByText('Voltar')));
  await sees('Early');

  await go(() => given.Early.navigate('Late'));
  const again = await screen.findByText('Tentar de novo');
  isOnline = true;
  await go(() => fireEvent.click(again));
  await sees('Late');

  // Late has been loaded by now, so the second failure needs another name with the same loader.
  isOnline = false;
  await go(() => given.Late.navigate('Later'));
  await screen.findByText('Tentar de novo');
  isOnline = true;
  // Nobody presses anything this time. The failure has to disappear by itself once loading works.
  await waitFor(() => expect(screen.queryByText('Tentar de novo')).toBeNull());
});

test("browsers can load an order's result as soon as its confirmation is open", async () => {
  const bring = vi.fn(() => () => {});
  registerBringer(bring);
  // The loaders are kept in variables because the check below is about this very function:
  // `LoanSigned` must be handed over while just Loan is open.
  const [Loan, LoanSigned] = ['Loan', 'LoanSigned'].map((name) => async () => ({ default: plain(name).screen }));
  defineBundle({ name: 'order', scenes: screensFor('everybody', { Loan, LoanSigned }) });
  await go(() => BundleManager.openBundle('order'));
  await sees('Loan');
  expect(bring).toHaveBeenCalledWith(expect.arrayContaining([LoanSigned]));
});

test('a screen first appears with its data from the bank, or without it if that takes too long', async () => {
  let answered = false;
  // Notes at each drawing whether the answer was there. The first entry shows that nothing was
  // drawn before it.
  const answerWhenDrawn: boolean[] = [];
  const asking = {
    screen(props: any) {
      answerWhenDrawn.push(answered);
      return plain(props.route.name).screen(props);
    },
  };
  const answerSoon = async ({ route }: any) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    // This becomes true only if the route with its parameters is passed on to `askAhead`.
    answered = route.params.id === 7;
  };
  // This promise doesn't settle, so the screen can appear only if the waiting has a limit.
  const never = () => new Promise(() => {});
  const files = {
    Soon: async () => ({ default: asking.screen, askAhead: answerSoon }),
    Never: async () => ({ default: asking.screen, askAhead: never }),
  };
  defineBundle({ name: 'asking', scenes: screensFor('everybody', files) });
  await go(() => BundleManager.openBundle('asking', { params: { id: 7 } }));
  await sees('Soon');
  expect(answerWhenDrawn[0]).toBe(true);
  await go(() => given.Soon.navigate('Never'));
  await sees('Never');
});

test('a screen is reloaded when the customer returns from another app', async () => {
  const balance = vi.fn(async () => 'R$ 10,00');
  defineBundle({ name: 'balance', scenes: { Balance: { screen: () => <Text>{useAnswer(balance).data}</Text> } } });
  await go(() => BundleManager.openBundle('balance'));
  await screen.findByText('R$ 10,00');
  laterOn();
  // Drawing the screen again would still show the old amount. The new one proves that the bank was
  // asked a second time.
  balance.mockResolvedValue('R$ 20,00');
  await go(visitAnotherApp);
  await screen.findByText('R$ 20,00');
});

test("a shared screen opens in the current bundle and doesn't belong to any", async () => {
  await go(() => given.Home.navigate('Document', { id: 1 }));
  await go(() => given.Document.navigate('Policies'));
  await sees('Policies');
  // Pix has a Value too, but from Policies the shared one of insurance is meant, so the current
  // bundle stays the same.
  for (const shared of ['Document', 'Value']) {
    await go(() => given.Policies.navigate(shared));
    await sees(shared);
    expect([KovApplicationContext.currentBundle, hasScreen(shared)]).toEqual(['insurance', true]);
    await pressBack();
    await sees('Policies');
  }
  await pressBack();
  await sees('Document');
  // Document is in the base bundle, where the shared Value of insurance doesn't count. So the name
  // now leads to pix.
  await go(() => unchecked(KovNavigation.navigation as Navigation).navigate('Value'));
  await sees('Value');
  expect(KovApplicationContext.currentBundle).toBe('pix');
  expect(alert).not.toHaveBeenCalled();
});

test('within a module its own screen names take precedence, and outside they only work in its bundle', async () => {
  // Car exists only in a module, so it is unknown until its bundle is named.
  expect([hasScreen('Car'), hasScreen('Car', 'insurance')]).toEqual([false, true]);
  await go(() => BundleManager.openBundle('insurance', { params: { plate: 'KOV' } }, 'Car'));
  await sees('Car');
  expect(parametersOf('Car')).toMatchObject({ plate: 'KOV' });

  // Life is in another module of the same bundle, which opens for it.
  await go(() => given.Car.navigate('Life', { age: 30 }));
  await sees('Life');
  expect(parametersOf('Life')).toMatchObject({ age: 30 });
  // The base bundle and both modules have a Home. From Life it is the one in the module `life`,
  // whose stack therefore holds Life and Home.
  await go(() => given.Life.navigate('Home'));
  await sees('Home');
  expect(KovApplicationContext.currentBundle).toBe('insurance');
  expect(KovNavigation.moduleNavigators.life.getState().routes.map(({ name }) => name)).toEqual(['Life', 'Home']);
});

test('a bundle opened at the entry of a module starts in that module', async () => {
  await go(() => BundleManager.openBundle('insurance', { params: { plate: 'KOV' } }, 'Quote'));
  await sees('Car');
  expect(parametersOf('Car')).toMatchObject({ plate: 'KOV' });
  // The route bears the name of the module. Quote isn't left below it, where going back would show
  // an empty screen.
  expect(KovNavigation.navigation?.getState().routes.map(({ name }) => name)).toEqual(['car']);
});
