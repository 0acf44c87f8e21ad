import type { KovError } from '@/core/errors';

export type Headers = Record<string, string | number>;
export type Answer<T = any> = T & { response?: any };

export const KovRequest: {
  post<T>(url: string, body?: object, headers?: Headers): Promise<Answer<T>>;  // everywhere
  get<T>(url: string, query?: object, headers?: Headers): Promise<Answer<T>>;  // everywhere
  put<T>(url: string, body?: object, headers?: Headers): Promise<Answer<T>>;
  delete<T>(url: string, query?: object, headers?: Headers): Promise<Answer<T>>;
  doRequest<T>(url: string, body?: object, headers?: Headers): Promise<Answer<T>>;  // everywhere
  doRequest2<T>(url: string, body: object | null | undefined, onOk: (answer: Answer<T>) => void,
    onError?: (error: KovError) => void, headers?: Headers): void;  // everywhere
  requestServer<T>(url: string, body?: unknown, timeoutMs?: number): Promise<T>;  // 60000 ms when absent
  requestLargeFiles<T>(url: string, body: object, headers?: Headers): Promise<Answer<T>>;
};
/** One operation of the bank's servers as a typed function. The sandbox bank answers by its method and path. */
export interface Operation<Q, A, R = any> {
  (...input: Input<Q>): Promise<A>;
  readonly method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  readonly path: string;  // '/qor-pgr/api/v1/bacen/consultaComprovantePIX'; a '{name}' in it stands for the body's member
  readonly headers?: Headers;  // likewise: { 'X-QOR-CONTEUDO-COMPROVANTE': '{token}' }
  readonly raw?: R;  // type only: the server's answer before `read`
}
type Input<Q> = {} extends Q ? [body?: Q, password?: string] : [body: Q, password?: string];
export interface OperationRow { signed?: boolean; empty?: string; headers?: Headers; timeoutMs?: number }
interface Declare {
  <Q = void, A = any>(path: string, row?: OperationRow & { read?: undefined }): Operation<Q, A, A>;
  <Q = void, A = any, R = any>(path: string, row: OperationRow & { read: (answer: R) => A }): Operation<Q, A, R>;
}
export function gateway(system: string): Record<"get" | "post" | "put" | "delete", Declare>;  // everywhere
export function service(name: string): { post: Declare };  // 'ServicoATO' on the older services host
export class DraxelRequest {  // older client of one system, e.g. "qor-rcp"
  constructor(system: string);
  post<T>(path: string, body?: object, headers?: Headers): Promise<Answer<T>>;
  get<T>(path: string, query?: object, headers?: Headers): Promise<Answer<T>>;
  bakeURL(path: string): string;  // absolute address of the path on that system
}
export const KovServiceVersionManager: {
  insertOrUpdateVersionedServicesData(list: { path: string; hash: string }[]): Promise<void>;
  removeVersionedServicesData(): Promise<void>;
};
export class KovRequestTimer {  // every instance sees the same stored times
  shouldExecuteRequest(key: string, minutes: number): Promise<boolean>;
  setRequestExecutionTimeStampForRequest(key: string): Promise<void>;
}
export function timeoutPromise<T>(promise: Promise<T>, ms: number, message?: string): Promise<T>;
export function encodePath(...segments: (string | number)[]): string;  // "/a/b%2Fc": for values inside a path
export const HOST: string;  // "https://" + DRAXEL_SERVER
export const HOST_CENTRALIZADOR: string;  // everywhere: "https://" + CENTRALIZADOR_SERVER

export {};
