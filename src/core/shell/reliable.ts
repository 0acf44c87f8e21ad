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
  KovRNGooglePay: ['retrieveDeviceIdentifier'],
  KovRNKovCodeController: ['initialize', 'signTokenWithKey'],
  KovRNLoginManager: ['adoptNewId'],
  KovRNRequestInterceptor: ['isReady'],
  KovRNSecureStorage: ['get', 'put', 'remove'],
  KovRNSettings: ['getAppVersion', 'getEnvironmentData'],
  KovRNTesvar: ['changeUserDate'],
  KovRNUtils: ['encryptPassword6', 'getNicknameAndDeviceId', 'getTouchType', 'isImageValid'],
  NativeShell: ['bundleServerInfos', 'installedBundles', 'readBundleFile'],
};

const TIME = 15_000;
/** After the app was in the background, the time is over before an answer can arrive. So it gets a little more. */
const AFTER_RETURN = 1000;

export function inTime<T>(answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const end = () => reject(new Error("The phone doesn't answer"));
    let timer = setTimeout(() => {
      timer = setTimeout(end, AFTER_RETURN);
    }, TIME);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/**
 * If the phone fails to answer such a question, the answer is that of a shell without this operation. If there is none, the failure
 * remains, because "done" would be wrong.
 */
export async function reliable(module: string, member: string, answer: Promise<unknown>, absent: () => unknown) {
  const isQuick = (ANSWERED_AT_ONCE as Record<string, string[] | undefined>)[module]?.includes(member);
  try {
    return await (isQuick ? inTime(answer) : answer);
  } catch (failure) {
    const instead = isQuick ? await Promise.resolve(absent()).catch(() => undefined) : undefined;
    if (instead !== undefined) return instead;
    // Its message is technical and in English, so `customerText` replaces it.
    if (failure instanceof Error) failure.name = 'PhoneFailure';
    throw failure;
  }
}
