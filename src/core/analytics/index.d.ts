/*
 * Declares the analytics functions and their parameters for code that calls them. Callers get the
 * shared object from `getInstance` and report through its methods, or pass a whole event to
 * `track`.
 */
import type { AccountRecord } from '@/core/accounts';

type Level = { value: number };
export class AnalyticsCentral {
  static EVENT_TYPES: Record<"ERROR" | "SUMMARY" | "DEFAULT" | "DETAILS" | "VERY_VERBOSE", Level>;  // everywhere
  static getInstance(): AnalyticsCentral;  // everywhere
  sendPiwikEvent(category: string, action: string, name: string, level?: Level): void;  // everywhere
  sendPiwikEventWithParameters(category: string, action: string, name: string, params: object, level?: Level): void;  // everywhere
  /**
   * Sends the parameter names as an ordered list too, if the shell supports it.
   */
  sendPiwikEventWithParametersOrdered(category: string, action: string, name: string, params: object, level?: Level): void;
  sendViewEvent(screen: string, params?: object, sendMatomoView?: boolean): void;
  /**
   * An account adds branch and number to the view; a string makes it an event, which also needs a
   * label.
   */
  sendPiwikViewEvent(view: string, clientOrAction?: AccountRecord | string, label?: string): void;
  sendPiwikNavigation(path: string): void;
  sendEvent(name: string, params?: object): void;
  sendFirebaseEvent(name: string, params?: object): void;
  sendFirebaseAndMatomoEvent(category: string, action: string, name: string): void;
  sendFabricEvent(name: string, params?: object): void;  // everywhere
  sendFabricLoginEvent(method: string, succeeded: boolean): void;
  sendAdjustEventWithToken(token: string): void;  // everywhere
  sendGoogleAssistantActionStatus(token: string, done: boolean): void;
  leaveBreadCrumb(message: string, status?: string | number, url?: string): void;
}
export function track(event: { category: string; action: string; name: string; params?: object; level?: Level }): void;
export const KovPerformance: { getInstance(): { startTrace(name: string): void; stopTrace(name: string): void } };

/**
 * With this line, only declarations marked `export` are visible outside, so `Level` stays private
 * to these types.
 */
export {};
