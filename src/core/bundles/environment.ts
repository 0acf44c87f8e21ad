import { KovRNSettings } from '@/core/shell';

interface Environment {
  environment?: string;
  /** Address of a developer's own machine that serves bundles. */
  localServer?: string;
}

let data: Promise<Environment> | undefined;

/** What the shell tells about the build. It stays the same while the application runs. */
export function environment(): Promise<Environment> {
  data ??= KovRNSettings.getEnvironmentData()
    .then((text) => JSON.parse(text) ?? {})
    .catch(() => ({}));
  return data;
}

/** Nothing meant for developers appears in production, nor where the shell doesn't say what it is. */
export async function isProduction(): Promise<boolean> {
  const name = (await environment()).environment;
  return !name || name.toLowerCase() === 'producao';
}
