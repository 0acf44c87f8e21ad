import { scopedStore } from '@/core/state';
import { isSigned, type Message } from './message';

/** A service whose answer holds until the server names another `hash` for it. */
interface VersionedService {
  path: string;
  hash: string;
  /** The last answer's text. */
  json?: string;
}

const services = scopedStore('session', () => [] as VersionedService[]);

/** The services whose answers may be kept, as the server lists them after the login of a person. */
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

// Whether this device may move money is asked each time.
const NEVER_KEPT = '/servico/ServicoATO/consultaEstadoLiberacaoDispositivo';

/**
 * The versioned service that a message asks, if its answer depends on nothing but the customer. An answer
 * that comes after the customer left, or after the list changed, lands in a record that nobody finds any more.
 */
export function versionedService(message: Message): VersionedService | undefined {
  const path = message.url.replace(/^https?:\/\/[^/]+/, '');
  if (path === NEVER_KEPT || isSigned(message) || Object.keys(message.body ?? {}).length) return undefined;
  return services.getState().find((service) => service.path === path);
}
