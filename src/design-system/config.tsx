import { createContext, type ReactNode, useContext } from 'react';
import { type LogEntry, setLogCallback } from './log';

/** Settings that the application passes to the kit. Additional members are kept. */
interface Config {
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
  // Set during rendering and not in an effect, because children may log something while they are rendered.
  if (config?.onLog) setLogCallback(config.onLog);
  return <ConfigContext value={createConfig(config)}>{children}</ConfigContext>;
}
