import { nativeModules } from './modules';
import { redact } from './redact';

const { KovRNAnalyticsCentral } = nativeModules;
type Module = typeof KovRNAnalyticsCentral;

/** The way out for everything that tells of the customer. It never fails towards the caller. */
export function send<O extends keyof Module>(operation: O, ...values: Parameters<Module[O]>) {
  sendAsItIs(operation, () => values.map(redact));
}

/** Only for the tokens of other services, which would be worthless when changed. */
export function sendToken<O extends keyof Module>(operation: O, ...values: Parameters<Module[O]>) {
  sendAsItIs(operation, () => values);
}

function sendAsItIs(operation: keyof Module, values: () => unknown[]) {
  try {
    (KovRNAnalyticsCentral[operation] as (...values: unknown[]) => void)(...values());
  } catch {
    console.error(`Analytics: ${operation} failed`);
  }
}
