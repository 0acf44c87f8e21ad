import { createContext, type ReactNode, useContext } from 'react';
import { type LogEntry, setLogCallback } from './log';

/** What the application hands to the kit. Further members are passed on as they are. */
export interface Config {
  customComponentHook(): void;
  onLog?(entry: LogEntry): void;
  globalNavbarHeaderGoBack?: any;
  [more: string]: any;
}

export function createConfig(config?: Partial<Config> | null): Config {
  return { ...config, customComponentHook: config?.customComponentHook ?? (() => {}) };
}

export const ConfigContext = createContext<Config>(createConfig());

export const useConfig = () => useContext(ConfigContext);

export function ConfigProvider({ config, children }: { config?: Partial<Config>; children?: ReactNode }) {
  // Set while drawing, so that what the children report in the same drawing already arrives.
  if (config?.onLog) setLogCallback(config.onLog);
  return <ConfigContext value={createConfig(config)}>{children}</ConfigContext>;
}
