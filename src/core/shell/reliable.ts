import { whenLate } from '@/core/date';
import type { NativeModules } from './port';

type Operations = { [M in keyof NativeModules]?: (keyof NativeModules[M])[] };

/**
 * What phones answer by themselves, so that nobody has to wait for a native side that has stopped answering. All other operations may
 * wait for the customer or for a server.
 */
const ANSWERED_AT_ONCE: Operations = {
  ContainerAppLauncher: ['isAppInstalled'],
  KovRNApplePay: ['canAddCard'],
  KovRNBiometry: ['isSupported'],
  KovRNConnection: ['isOffline'],
  KovRNFiles: ['readImage'],
  KovRNGooglePay: ['retrieveDeviceIdentifier'],
  KovRNLocationManagerWithResult: ['checkIsCameraAllowed', 'isLocationRelatedInfoAreAvailable'],
  KovRNLoginManager: ['adoptNewId', 'getParameterLogin'],
  KovRNNotificationManager: ['showNotificationBadge'],
  KovRNPaymentPdf: ['read'],
  KovRNRequestInterceptor: ['isReady'],
  KovRNSecureStorage: ['get', 'put', 'remove'],
  KovRNSettings: ['getAppVersion', 'getEnvironmentData'],
  KovRNTesvar: ['changeUserDate', 'getClientData'],
  KovRNUtils: ['encryptPassword6', 'getCompleteURL', 'getNicknameAndDeviceId', 'getTouchType', 'isImageValid'],
  NativeShell: ['bundleServerInfos', 'readBundleFile'],
};

const TIME = 15_000;

export function inTime<T>(answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const stop = whenLate(TIME, () => reject(new Error("The phone doesn't answer")));
    answer.then(resolve, reject).finally(stop);
  });
}

type Operation = (...values: unknown[]) => any;

/**
 * If the phone fails to answer such a question, the answer is that of a shell without this operation. If there is none, the failure
 * remains, because "done" would be wrong.
 */
export function reliable(module: string, member: string, operation: Operation, absent: Operation): Operation {
  const isQuick = (ANSWERED_AT_ONCE as Record<string, string[] | undefined>)[module]?.includes(member);
  return (...values) => {
    const told = operation(...(isQuick ? heardInTime(values, absent) : values));
    return typeof told?.then === 'function' ? answerOf(told, isQuick ? () => absent(...values) : undefined) : told;
  };
}

/** Some operations answer by calling one of the functions that they are given. */
function heardInTime(values: unknown[], absent: Operation): unknown[] {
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
  const stop = whenLate(TIME, () => absent(...once));
  return once;
}

async function answerOf(told: Promise<unknown>, absent?: () => unknown) {
  try {
    return await (absent ? inTime(told) : told);
  } catch (failure) {
    const instead = await Promise.resolve(absent?.()).catch(() => undefined);
    if (instead !== undefined) return instead;
    // Its message is technical and in English, so `customerText` replaces it.
    if (failure instanceof Error) failure.name = 'PhoneFailure';
    throw failure;
  }
}
