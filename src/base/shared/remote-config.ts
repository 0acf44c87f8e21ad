import { gateway } from '@/core/request';
import { json, persisted } from '@/core/storage';

type Values = Record<string, unknown>;

export const fetchValues = gateway('sgw').get<void, Values>('v1/configuracao/remota');

/** The last values from the server, used until it answers again. */
const fetched = persisted('@REMOTE_CONFIG', json<Values>({}), 'device');
/** Survives the logout, because it's the same for all customers. */
let defaults: Values = {};

/** Settings that the bank can change without a new version of the application. */
export const KovRemoteConfigManager = {
  loadDefaultValues(values: Values): void {
    defaults = values;
  },
  async fetchCloudValues(): Promise<void> {
    await fetched.set(await fetchValues());
  },
  async getValueWithKey(key: string): Promise<unknown> {
    const value = (await fetched.get())[key] ?? defaults[key];
    if (value === undefined) throw new Error(`There is no setting ${key}`);
    return value;
  },
};

export const RemoteConfigService = {
  init(): void {
    KovRemoteConfigManager.loadDefaultValues({});
    KovRemoteConfigManager.fetchCloudValues().catch(() => {}); // the previous values remain
  },
  getValue: (key: string): Promise<unknown> => KovRemoteConfigManager.getValueWithKey(key).catch(() => null),
};
