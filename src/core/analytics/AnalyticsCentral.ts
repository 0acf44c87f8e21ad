/*
 * Gives the application one shared object through which it reports events, screen views, login
 * results and crash notes. Events in a category go through `track`, which checks their level and
 * picks an operation that the installed shell supports. The other reports go straight to the shell
 * with `sendReport` or `sendToken`, so the level never holds them back.
 */
import type { AccountRecord } from '@/core/accounts';
import { sendReport, sendToken } from '@/core/shell/report';
import { EVENT_TYPES, isEventEnabled, type Level } from './level';
import { track } from './track';

/**
 * The methods call each other through `central` instead of `this`, so they also work when passed
 * on as plain functions.
 */
const central = {
  sendPiwikEvent: (category: string, action: string, name: string, level?: Level | null) =>
    track({ category, action, name, level }),
  // Missing parameters become an empty object, which still counts as having parameters. Without a
  // level such an event gets DEFAULT and can be dropped, whereas `sendPiwikEvent` passes none and
  // is sent at any level.
  sendPiwikEventWithParameters: (category: string, action: string, name: string, params?: object | null, level?: Level | null) =>
    track({ category, action, name, params: params ?? {}, level }),
  /** Keeps the order of the parameters, which matters on the receiving side. */
  sendPiwikEventWithParametersOrdered: (
    category: string,
    action: string,
    name: string,
    params?: object | null,
    level?: Level | null,
  ) => track({ category, action, name, params: params ?? {}, level }, true),

  sendViewEvent(screen: string, params?: object | null, sendMatomoView = true) {
    // `sendMatomoView` set to false skips only this report; the two below still go out.
    if (sendMatomoView) sendReport('sendPiwikViewWithParameters', screen, params ?? {});
    central.sendAdjustEvent(screen);
    central.sendGoogleAnalyticsEvent('Navigation', { screen });
  },
  /** Reports a view with its account or, when called with three texts, an event. */
  sendPiwikViewEvent(view: string, accountOrAction?: AccountRecord | string | null, label = '') {
    // The label has to be filled in, because `track` ignores an event with an empty name.
    if (typeof accountOrAction === 'string') return central.sendPiwikEvent(view, accountOrAction, label);
    const { branch, branch_digit, number, number_digit } = accountOrAction?.accountPF ?? {};
    // Branch 1234 with digit 5 and number 99 with digit X are sent as '1234-5' and '99-X'. Without
    // a branch, only the view is reported.
    if (branch) sendReport('sendPiwikViewWithAgencyAccount', view, `${branch}-${branch_digit}`, `${number}-${number_digit}`);
    else sendReport('sendPiwikView', view);
  },
  sendPiwikNavigation: (path: string) => sendReport('sendPiwikView', path),

  sendEvent: (name: string, params?: object) => sendReport('sendEvent', name, params),
  sendFirebaseEvent: (name: string, params?: object) => sendReport('sendFirebaseEvent', name, params),
  sendFirebaseAndMatomoEvent(category: string, action: string, name: string) {
    central.sendFirebaseEvent(action, { category, name });
    central.sendPiwikEvent(category, action, name);
  },
  sendFabricEvent: (name: string, params?: object) => sendReport('sendFabricEvent', name, params),
  sendFabricLoginEvent: (method: string, succeeded: boolean) => central.sendFabricEvent('Login', { method, succeeded }),
  sendGoogleAnalyticsEvent: (name: string, params?: object) => sendReport('sendGoogleAnalyticsEvent', name, params),
  sendAdjustEvent: (screen: string) => sendReport('sendAdjustEvent', screen),
  sendAdjustEventWithToken: (token: string) => sendToken('sendAdjustEventWithToken', token),
  sendGoogleAssistantActionStatus: (token: string, done: boolean) => sendToken('sendGoogleAssistantActionStatus', token, done),

  /** Crash reports include these notes, so that we see what happened before the crash. */
  leaveBreadCrumb: (message: string, status?: string | number, url?: string) =>
    sendReport('leaveBreadCrumb', message, status === undefined ? undefined : String(status), url),
};

export const AnalyticsCentral = { EVENT_TYPES, isEventEnabled, getInstance: () => central };
