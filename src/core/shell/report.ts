import { nativeModules } from './modules';
import { redact } from './redact';

const { KovRNAnalyticsCentral } = nativeModules;
type Module = typeof KovRNAnalyticsCentral;

/** Everything that we report about the customer goes through this. It never throws. */
export function sendReport<O extends keyof Module>(operation: O, ...values: Parameters<Module[O]>) {
  sendAsItIs(operation, () => values.map(redact));
}

/** Skips `redact`. Only for tokens of other services, which would stop working if they were changed. */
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
