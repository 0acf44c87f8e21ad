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
export interface OperationRow<A> { read?: (answer: any) => A; signed?: boolean; empty?: string; headers?: Headers }
export function gateway(system: string): Record<"get" | "post" | "put" | "delete",
  <Q = void, A = any>(path: string, row?: OperationRow<A>) => (body?: Q, password?: string) => Promise<A>>;  // everywhere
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
