import { scopedStore } from '@/core/state';
import { onBankChange } from './changes';
import { isSigned, type ServerMessage } from './message';

interface VersionedService {
  path: string;
  hash: string;
  /** The last answer's text. */
  json?: string;
}

const services = scopedStore('session', () => [] as VersionedService[]);

/** The server only confirms the answers at the login. After a change, for example of the investor's profile, they may be wrong. */
onBankChange(() => services.setState((known) => known.map(({ path, hash }) => ({ path, hash })), true));

/** The server sends a list of services whose answers may be stored. It arrives after a person's login. */
export const KovServiceVersionManager = {
  async insertOrUpdateVersionedServicesData(list?: { path: string; hash: string }[] | null) {
    const known = services.getState();
    const listed = (list ?? []).map(
      ({ path, hash }) => known.find((one) => one.path === path && one.hash === hash) ?? { path, hash },
    );
    services.setState(listed, true);
  },
  async removeVersionedServicesData() {
    services.setState([], true);
  },
};

// This tells whether the device may move money, so it must always be asked anew.
const NEVER_KEPT = '/servico/ServicoATO/consultaEstadoLiberacaoDispositivo';

/**
 * Finds the stored answer for a request. Only requests that depend on nothing but the customer have one. If the customer or the
 * list changes while a request is under way, its answer ends up in an old record that nobody reads.
 */
export function versionedService(message: ServerMessage): VersionedService | undefined {
  const path = message.url.replace(/^https?:\/\/[^/]+/, '');
  if (path === NEVER_KEPT || isSigned(message) || Object.keys(message.body ?? {}).length) return undefined;
  return services.getState().find((service) => service.path === path);
}
