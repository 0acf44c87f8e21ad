import { KovRNSettings } from '@/core/shell';

interface Environment {
  environment?: string;
  isReleaseBuild?: boolean;
  /** Address of a developer's own machine that serves bundles. */
  localServer?: string;
}

let known: Environment = {};
let reading: Promise<Environment> | undefined;

/** What the shell tells about the build. It stays the same while the application runs. */
export function environment(): Promise<Environment> {
  reading ??= KovRNSettings.getEnvironmentData()
    .then((text) => {
      known = JSON.parse(text) ?? {};
      return known;
    })
    .catch(() => ({}));
  return reading;
}

// A shell that doesn't say what it is counts as production.
const isForCustomers = ({ environment: name }: Environment) => !name || name.toLowerCase() === 'producao';

/** Nothing meant for developers appears in production. */
export const isProduction = async (): Promise<boolean> => isForCustomers(await environment());

/** The same for what can't wait: true until the shell has told, soon after the start. */
export const isProductionNow = (): boolean => isForCustomers(known);

/** Whether developers work with this build, as far as is known by now. */
export const isDeveloperBuild = (): boolean => !isProductionNow() && known.isReleaseBuild === false;
