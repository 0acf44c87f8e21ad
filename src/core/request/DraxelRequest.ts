import { HOST } from './addresses';
import { KovRequest } from './KovRequest';
import type { Headers } from './message';

/** The older client for one system of the API gateway, such as "qor-rcp". New code declares its operations with `gateway`. */
export class DraxelRequest {
  constructor(private readonly system: string) {}

  bakeURL = (path: string) => `${HOST}/${this.system}/${path.replace(/^\/+/, '')}`;

  post = <T = any>(path: string, body?: object, headers?: Headers) =>
    KovRequest.post<T>(this.bakeURL(path), body, { Host: 'Draxel', ...headers });

  get = <T = any>(path: string, query?: object, headers?: Headers) =>
    KovRequest.get<T>(this.bakeURL(path), query, { Host: 'Draxel', ...headers });
}
