import { whenLate } from '@/core/date';
import type { NativeModules } from './port';

type Operations = { [M in keyof NativeModules]?: (keyof NativeModules[M])[] };

/**
 * What may wait for the customer, a server or a signal. Everything else is answered by the phone itself, so nobody has to wait for a
 * native side that has stopped answering.
 */
const MAY_TAKE_LONG: Operations = {
  KovRNAppToApp: ['sendResult'],
  KovRNBiometry: ['authenticate', 'authenticateBiometry', 'getToken'],
  KovRNCameraManagerWithResult: ['openAppSettings'],
  KovRNCaptcha: ['getToken'],
  KovRNClipboard: ['getString'],
  KovRNContacts: ['isAllowed', 'requestPermission'],
  KovRNFileSelector: ['camera', 'fileSelector'],
  KovRNGooglePay: ['addGooglePay'],
  KovRNKovCodeController: ['initialize', 'signTokenWithKey'],
  KovRNLocationManagerWithResult: ['getLocation'],
  KovRNNotificationManager: ['requestNotificationPermission', 'requestNotificationPermissionOnSettings', 'setNotificationStatus'],
  KovRNSelfie: ['selfie'],
  KovRNSettings: ['requestTracking'],
  KovRNUtils: ['generateTokenForDeviceLogin', 'getIdSessionVsk', 'initializaVskIncognia', 'initializeVskSdk'],
  KovRNVoiceAssistant: ['listen', 'requestPermission'],
  // `installedBundles` doesn't, but "none" would be a wrong answer. So its callers limit the time themselves.
  NativeShell: ['installApp', 'installedBundles', 'openBundle'],
};

/** On some phones, these first ask the customer for a finger, or whether the app may save files. */
const ASKS_FIRST: Operations = { KovRNBiometry: ['saveBiometry'], KovRNFiles: ['save'] };
const PROMPT_CLOSES_IN = 60_000;

/**
 * What opens another app, or a page or sheet of the phone. Some phones only tell it when that has closed, or never, and a loader would
 * wait for that. So after a while it counts as opened.
 */
const OPENS_SOMETHING: Operations = {
  ContainerAppLauncher: ['openContainerAppWithParameters'],
  KovRNFiles: ['shareFile', 'shareText'],
  KovRNMarket: ['openMarket', 'openMarketReview'],
  KovRNNotificationManager: ['openNotification'],
  KovRNRenderer: ['execute'],
  KovRNSettings: ['openSettings'],
};
const OPENS_IN = 10_000;

const TIME = 15_000;
/** For what didn't answer the last time. Otherwise, customers would wait as long again, for example before each request. */
const TIME_AFTER_SILENCE = 1_000;
const silent = new Set<string>();

/** Returns the function to call with the answer. */
function waitFor(what: string | undefined, end: () => void, ms = TIME): () => void {
  const stop = whenLate(what && silent.has(what) ? TIME_AFTER_SILENCE : ms, () => {
    end();
    if (what) silent.add(what); // only now, because `end` may itself call the function that is returned here
  });
  return () => {
    if (what) silent.delete(what);
    stop();
  };
}

/** Rejects if the answer doesn't come in time. With a name for what is asked, the next wait is short then. */
export function inTime<T>(answer: Promise<T>, what?: string, ms?: number): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = waitFor(what, () => reject(new Error("The phone doesn't answer")), ms);
    answer.then(resolve, reject).finally(stop);
  });
}

type Operation = (...values: unknown[]) => any;

/**
 * If the phone fails to answer such a question, the answer is that of a shell without this operation. If there is none, the failure
 * remains, because "done" would be wrong.
 */
export function reliable(module: string, member: string, operation: Operation, absent: Operation): Operation {
  const isIn = (operations: Operations) => (operations as Record<string, string[] | undefined>)[module]?.includes(member);
  const isQuick = !isIn(MAY_TAKE_LONG) && member !== 'addListener';
  const name = `${module}.${member}`;
  return (...values) => {
    const told = operation(...(isQuick ? heardInTime(name, values, absent) : values));
    if (typeof told?.then !== 'function') return told;
    if (isIn(OPENS_SOMETHING)) return answerOf(Promise.race([told, new Promise((opened) => setTimeout(opened, OPENS_IN))]));
    if (!isQuick) return answerOf(told);
    const answer = isIn(ASKS_FIRST) ? inTime(told, undefined, PROMPT_CLOSES_IN) : inTime(told, name);
    return answerOf(answer, () => absent(...values));
  };
}

/** Some operations answer by calling one of the functions that they are given. */
function heardInTime(name: string, values: unknown[], absent: Operation): unknown[] {
  if (!values.some((value) => typeof value === 'function')) return values;
  let isHeard = false;
  const once = values.map((value) => {
    if (typeof value !== 'function') return value;
    return (...told: unknown[]) => {
      stop();
      if (!isHeard) value(...told);
      isHeard = true;
    };
  });
  const stop = waitFor(name, () => absent(...once));
  return once;
}

async function answerOf(told: Promise<unknown>, absent?: () => unknown) {
  try {
    return await told;
  } catch (failure) {
    const instead = await Promise.resolve(absent?.()).catch(() => undefined);
    if (instead !== undefined) return instead;
    throw failure;
  }
}
