import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { encodeSegment, HOST, HOST_AAI, HOST_CENTRALIZADOR, HOST_OSTREL, withQuery } from './addresses';
import { dropNulls, hasContent, readAnswer } from './answer';
import { inLogin } from './inLogin';
import { CREDENTIAL, type Headers, type Method } from './message';
import { send } from './send';

/** One operation of the bank's servers as a typed function. The sandbox bank answers it by its method and path. */
export interface Operation<Q, A, R = any> {
  (...input: Input<Q>): Promise<A>;
  readonly method: Method;
  /** "/qor-pgr/api/v1/bacen/consultaComprovantePIX". A "{name}" in it stands for the body's member of that name. */
  readonly path: string;
  /** Values stand for members of the body in the same way: `{ 'X-QOR-CONTEUDO-COMPROVANTE': '{token}' }`. */
  readonly headers?: Headers;
  /** For types only: the server's answer before `read`. */
  readonly raw?: R;
}
type Input<Q> = Record<string, never> extends Q ? [body?: Q, password?: string] : [body: Q, password?: string];

export interface OperationRow {
  /** The customer signs it: it isn't sent without the password. */
  signed?: boolean;
  /** The message of the failure that an answer without content is. */
  empty?: string;
  /** What its failure says where the server says nothing. */
  otherwise?: string;
  /** The bank says that it is done by an answer without content. Of any other order such an answer tells nothing. */
  mayBeEmpty?: boolean;
  /** It changes something at the bank. What is signed, `mayBeEmpty`, a PUT or a DELETE does so anyway. */
  changes?: boolean;
  /** It is sent and answered also when the customer logs out meanwhile. */
  outlivesLogin?: boolean;
  headers?: Headers;
  /** Comes before each sending, and gives further headers, such as a captcha's token. When it fails nothing is sent. */
  guard?(): Promise<Headers>;
  /** 60 seconds when absent; `Infinity` for bodies that carry files. */
  timeoutMs?: number;
}

/** For a row: asks the system to leave the customer number to the gateway. */
export const withoutMci = { headers: { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' } };

interface Declare {
  <Q = void, A = any>(path: string, row?: OperationRow & { read?: undefined }): Operation<Q, A, A>;
  /** `read` takes from the server's answer what callers want. */
  <Q = void, A = any, R = any>(path: string, row: OperationRow & { read: (answer: R) => A }): Operation<Q, A, R>;
}

/** The operations of one system on the API gateway: `gateway('pgr').post('v1/bacen/consultaComprovantePIX')`. */
export function gateway(system: string) {
  const at = { host: HOST, base: `/qor-${system}/api`, headers: { Host: 'Draxel' }, logOk: true };
  return { get: declare('GET', at), post: declare('POST', at), put: declare('PUT', at), delete: declare('DELETE', at) };
}

/** The operations of one of the older services: `service('ServicoATO').post('consultaEstadoLiberacaoDispositivo')`. */
export function service(name: string) {
  const at = { host: HOST_CENTRALIZADOR, base: `/servico/${name}` };
  return { get: declare('GET', at), post: declare('POST', { ...at, versioned: true }) };
}

/** The operations of the server that describes screens. */
export const templateServer = { post: declare('POST', { host: HOST_OSTREL, base: '/ostrel' }) };

const abroad = { host: HOST_AAI, base: '/aai' };
/** The operations of the bank's units abroad. */
export const unitsAbroad = { get: declare('GET', abroad), post: declare('POST', abroad), put: declare('PUT', abroad) };

interface System {
  host: string;
  base: string;
  headers?: Headers;
  versioned?: boolean;
  logOk?: boolean;
}

function declare(method: Method, { host, base, headers, ...kind }: System): Declare {
  return (path: string, row: OperationRow & { read?: (answer: any) => any } = {}) => {
    const operation = { method, path: `${base}/${path}`, headers: row.headers };

    const read = (text: string, isSigned: boolean) => {
      let answer = dropNulls(readAnswer(text));
      if (!hasContent(answer)) {
        const failure = row.empty ?? (isSigned && UNKNOWN_OUTCOME_MESSAGE);
        if (row.mayBeEmpty) answer = readAnswer('{}');
        else if (failure) throw new KovError(failure, { outcomeUnknown: true });
      }
      return row.read ? row.read(answer) : answer;
    };

    const call = async (input: object = {}, password?: string) => {
      if (row.signed && !password) throw new KovError('Digite sua senha para continuar.');
      const { fill, rest } = placeholders(input);
      const url = host + fill(operation.path, encodeSegment);
      const own = Object.entries(row.headers ?? {}).map(([name, value]) => [name, fill(String(value), String)]);
      const proof = row.guard && (await inLogin(row.guard()));
      const message = {
        ...kind,
        method,
        headers: { ...headers, ...Object.fromEntries(own), ...proof, ...(password && { [CREDENTIAL]: password }) },
        timeoutMs: row.timeoutMs,
        otherwise: row.otherwise,
        outlivesLogin: row.outlivesLogin,
        read: (text: string) => read(text, Boolean(password)),
      };
      const inQuery = method === 'GET' || method === 'DELETE';
      const changes = row.changes || row.mayBeEmpty || Boolean(password) || method === 'PUT' || method === 'DELETE';
      return send(inQuery ? { ...message, url: withQuery(url, rest) } : { ...message, url, body: rest }).catch((failure) => {
        if (changes && failure instanceof KovError) failure.wasChanging = true;
        throw failure;
      });
    };

    return Object.assign(call, operation);
  };
}

/** `fill` puts members of the input where a text names them; `rest` is what stays for the body. */
function placeholders(input: object) {
  const members = input as Record<string, unknown>;
  const rest = Array.isArray(input) ? input : { ...members };
  const fill = (text: string, write: (value: unknown) => string) =>
    text.replace(/\{(\w+)\}/g, (_, name) => {
      delete (rest as typeof members)[name];
      return write(members[name] ?? '');
    });
  return { fill, rest };
}
