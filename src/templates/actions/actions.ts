import { track } from '@/core/analytics';
import { passGate } from '@/core/authorisation';
import { tellNotShown } from '@/core/navigation/elsewhere';
import { open } from '@/core/open';
import { uniqueId } from '@/core/request';
import { tell } from '@/journeys/asking/ask';
import { awaitReply } from '@/journeys/flow/reply';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { askToken, CaptchaRefused } from '@/journeys/task/captcha';
import { run } from '@/journeys/task/run';
import type { Action, Params } from '../description/configuration';
import { fetchScreen, findResult, type ScreenAddress, screenRequest, sendOrder } from '../description/operations';
import { asText, entryOf, isNamed, isRecord, isSafeName, recordsOf } from '../description/reading';
import type { Entries, Screen } from './screen';
import type { NextScreen } from './stack';

type Perform = (params: Params, screen: Screen, entries: Entries) => unknown;

const addressOf = ({ configName, entryPoint, versionFlow, requestParams }: Params, values?: Params, once?: Params) =>
  ({
    configName,
    entryPoint,
    versionFlow,
    requestParams: { ...requestParams, ...values, ...once },
  }) as ScreenAddress;

/** Data that is sent with a single request: the customer's secrets and, if the action has `captcha`, a new token. */
async function withCaptcha({ captcha }: Params, once?: Params): Promise<Params | undefined> {
  if (!captcha) return once;
  const { success, token } = await askToken('form');
  if (!success || !token) throw new CaptchaRefused();
  return { ...once, captchaToken: token };
}

const requestOf = async (params: Params, screen: Screen, { values, once }: Entries) =>
  screenRequest(screen.getOstrelParams(), addressOf(params, values, await withCaptcha(params, once)));

/** For actions that open another screen. `show` puts it on the stack. */
const leading =
  (show: (screen: Screen, next: NextScreen) => void): Perform =>
  async (params, screen, entries) => {
    const callbacks = recordsOf(screen.getParameters().callbackActions);
    const next: NextScreen = {
      ...addressOf(params, entries.values),
      nextTemplate: params.nextTemplate,
      previousScreen: screen.getPreviousScreen(),
      callbackActionsPerformer:
        callbacks.length > 0 ? () => callbacks.forEach((action) => void screen.executeAction(action)) : undefined,
    };
    // A description that is already there needs no request, whatever the server calls this type.
    if (isRecord(params.configuration)) return show(screen, { ...next, configuration: params.configuration });
    if (params.loadingStyle !== 'overlay' && !entries.once && !params.captcha) return show(screen, next);

    // The customer waits on this screen. If the request is refused, the form is still filled in.
    const configuration = await run(async () => fetchScreen(await requestOf(params, screen, entries)));
    if (configuration) await screen.resolve(configuration, (drawn) => show(screen, { ...next, configuration: drawn }));
  };

/**
 * For every action that changes something at the bank. The result replaces the whole journey, so that nobody repeats the order.
 */
const placeOrder: Perform = async (params, screen, entries) => {
  const orderId = uniqueId();
  const placed = {
    title: entries.title ?? asText(screen.getParameters().headerParams?.title) ?? 'Confirmar',
    // The first screen leads to what has been ordered. If it only asks for the order, the screen below the journey does.
    leave: () => screen.resetTo({ goToFirstScreen: !screen.isFirst() }),
    prepare: async () => ({ ...(await requestOf(params, screen, entries)), orderId }),
    lookUp: () => findResult({ orderId }),
  };
  const done = await (entries.isSigned
    ? sign({ ...placed, send: (password, request) => sendOrder(request, password) })
    : order({ ...placed, send: (request) => sendOrder(request) }));
  if (!done) return;
  screen.startOver({ configuration: done.answer, isResult: true });
};

function openBottomSheet({ key }: Params, screen: Screen) {
  const sheet = entryOf(screen.getParameters().screenParams?.bottomSheets, key);
  if (!isRecord(sheet)) return tellNotShown();
  const [icon, title, text, close] = [sheet.icon, sheet.title, sheet.text, sheet.buttonTitle].map(asText);
  tell({ icon, title, text, yes: close });
}

/** Adds the code to the next `action`, under `name`. */
function readQrCode({ name, action }: Params, screen: Screen, entries: Entries) {
  const onRead = (code: string) => {
    const values = { ...entries.values, [isSafeName(name) ? name : 'qrCode']: code };
    void screen.executeAction(action, { ...entries, values });
  };
  screen.getNavigation().navigate('QRCodeReaderScreen', { reader: awaitReply(onRead) });
}

const actions: Record<string, Perform> = {
  navigation: leading((screen, next) => screen.navigateTo(next)),
  replacePrevious: leading((screen, next) => screen.replacePrevious(next)),
  order: placeOrder,
  refresh: (params, screen, { values, once }) =>
    run(async () => screen.refreshScreen(addressOf(params, values).requestParams, await withCaptcha(params, once))),
  reset: (params, screen) => screen.resetTo(params),
  back: (_, screen) => screen.leave(),
  callback(_, screen) {
    screen.leave();
    screen.callBack();
  },
  openBottomSheet,
  readQrCode,
  /** Leaves the journey. The parameters are a navigation record. */
  open: ({ navigate, ...record }, screen) => open({ type: '', ...record }, screen.getNavigation()),
};

function sendAnalyticsEvent({ name = '', analytics }: Action, screen: Screen) {
  if (!analytics) return;
  const category = asText(analytics.serviceName) ?? screen.getOstrelParams().serviceName ?? '';
  const action = asText(analytics.actionLabel) ?? name;
  track({ category, action, name: asText(analytics.eventIdentifier) ?? action, params: analytics.params });
}

/** Runs an action of the description. The action itself is never modified, because it can be pressed again. */
export async function executeAction(screen: Screen, action?: Action, entries: Entries = {}): Promise<void> {
  if (!isNamed(action)) return;
  sendAnalyticsEvent(action, screen);
  // Everything that needs a password is an order, whatever the server calls it.
  const perform = entries.isSigned ? placeOrder : entryOf(actions, action.name);
  if (!perform) return tellNotShown();
  const params = isRecord(action.params) ? action.params : {};
  // `open` does its own checks, starting with the login.
  if (params.checkAuthorization && action.name !== 'open' && !(await passGate(screen.getNavigation().navigate))) return;
  await perform(params, screen, entries);
}
