import { KovRNSettings } from '@/core/shell';

interface Environment {
  environment?: string;
  isReleaseBuild?: boolean;
  /** Address of a developer's own machine, from which bundles can be loaded. */
  localServer?: string;
}

let known: Environment = {};
let reading: Promise<Environment> | undefined;

/** What the native shell says about this build. It can't change while the application runs, so it is read once. */
export function environment(): Promise<Environment> {
  reading ??= KovRNSettings.getEnvironmentData()
    .then((text) => {
      known = JSON.parse(text) ?? {};
      return known;
    })
    .catch(() => ({}));
  return reading;
}

// To be on the safe side, a shell that doesn't name its environment counts as production.
const isForCustomers = ({ environment: name }: Environment) => !name || name.toLowerCase() === 'producao';

/** Developer tools check this: none of them may appear in production. */
export const isProduction = async (): Promise<boolean> => isForCustomers(await environment());

/** True until the shell has answered, shortly after the start. */
export const isProductionNow = (): boolean => isForCustomers(known);

/** Whether this is a developer's build. False until the shell has answered. */
export const isDeveloperBuild = (): boolean => !isProductionNow() && known.isReleaseBuild === false;
