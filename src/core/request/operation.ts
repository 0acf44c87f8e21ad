import { GENERAL_ERROR_MESSAGE, KovError, leftToColleague, pendencyIn, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import type { WithoutCents } from '@/core/text';
import { encodeSegment, HOST, HOST_AAI, HOST_CENTRALIZADOR, HOST_OSTREL, withQuery } from './addresses';
import { doneWithoutContent, hasContent, readAnswer } from './answer';
import { tellBankChange } from './changes';
import { checkEffect } from './effect';
import { inLogin } from './inLogin';
import { followChange } from './lostChanges';
import { CREDENTIAL, type Headers, type Method } from './message';
import { send } from './send';

/** A server operation as a typed function. The sandbox bank finds its answer by method and path. */
export interface Operation<Q, A, R = any, C = OperationOptions['changes']> {
  /** The promise has no such member. It only tells TypeScript that a function that returns it changes something too. */
  (...input: Input<Q>): Promise<A> & { readonly changes?: C };
  readonly method: Method;
  /** For example "/qor-pgr/api/v1/bacen/consultaComprovantePIX". A "{name}" is replaced by the body's member of that name. */
  readonly path: string;
  /** Placeholders work here too: `{ 'X-QOR-CONTEUDO-COMPROVANTE': '{token}' }`. */
  readonly headers?: Headers;
  /** Whether it needs the customer's password. */
  readonly signed?: boolean;
  /** Whether it changes something at the bank, even without a password. */
  readonly changes: C;
  /** Never set. It only carries the type of the server's answer before `read`. */
  readonly raw?: R;
}
type Input<Q> =
  Record<string, never> extends Q ? [body?: WithoutCents<Q>, password?: string] : [body: WithoutCents<Q>, password?: string];

export interface OperationOptions {
  /** The operation needs the customer's password, and isn't sent without it. */
  signed?: boolean;
  /** The failure's message if the answer has no content. After a change without this, such an answer isn't a failure. */
  empty?: string;
  /** The failure's message when the server gives none. */
  otherwise?: string;
  /** An answer without content means success. After other signed operations it leaves the outcome unknown. */
  mayBeEmpty?: boolean;
  /**
   * The operation changes something at the bank. This is assumed for signed operations, `mayBeEmpty`, PUT and DELETE. `'draft'`
   * means that nothing is binding yet, for example in a quote. If the answer gets lost, it can simply be sent again.
   */
  changes?: boolean | 'draft';
  /** `read` itself handles answers that leave the order to another user of the company. For others, they become an error. */
  readsPendency?: boolean;
  /** For systems that also put refusals into successful answers. Throws if this is one. For changes, the default is `checkEffect`. */
  check?(answer: any): void;
  /** For systems that want to be told about failures. The caller gets them too. */
  onFailure?(failure: Error, url: string, body: object): void;
  /** The request continues even if the customer logs out in the meantime. */
  outlivesLogin?: boolean;
  headers?: Headers;
  /** Runs before each request and returns additional headers, such as a captcha's token. If it fails, nothing is sent. */
  guard?(): Promise<Headers>;
  /** By default 60 seconds, 20 for orders, and more for uploads. */
  timeoutMs?: number;
  /** Replaces `readJson`, for answers in which null or the blanks at the end of a text have a meaning. */
  parse?(text: string): any;
}

/** For an operation's row: the message of all failures without one of their own, also of an answer without content. */
export const failsWith = (text: string) => ({ empty: text, otherwise: text });

/**
 * For an operation's row: the bank answers with nothing if there is nothing to tell. For all other questions that's a failure, because
 * customers would read that they have none of what they asked for.
 */
export const mayFindNothing = { changes: false, mayBeEmpty: true } as const;

/** For an operation's row: without any entries, the answer isn't an empty list but an empty record. */
export const listOrNothing = {
  read: <T>(answer: T[] | object): T[] => (Object.keys(answer).length > 0 ? (answer as T[]) : []),
};

/** For an operation's row: tells the system that the gateway fills in the customer's number. */
export const withoutMci = { headers: { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' } };

/** `read` converts what the bank sends (`R`) into what callers need (`A`). */
type Declare<Row, C> = <Q = void, A = object, R = A>(
  path: string,
  row?: Row & { read?: (answer: R) => A },
) => Operation<Q, A, R, C>;

// Screens may only ask (`useAnswer`) what certainly changes nothing.
type AsksOnly = OperationOptions & ({ changes: false } | { changes?: undefined; signed?: false; mayBeEmpty?: false });
type Drafts = OperationOptions & { changes: 'draft' };
type DeclarePost = Declare<AsksOnly, false> & Declare<Drafts, 'draft'> & Declare<OperationOptions, true>;
type DeclarePut = Declare<OperationOptions, true>;

/**
 * Declares operations of one system behind the API gateway: `gateway('pgr').post('v1/bacen/consultaComprovantePIX')`. `usual`
 * applies to all of them.
 */
export function gateway(system: string, usual?: Pick<OperationOptions, 'empty' | 'otherwise' | 'check' | 'onFailure'>) {
  const at = { host: HOST, base: `/qor-${system}/api`, headers: { Host: 'Draxel' }, logOk: true, usual };
  return { get: declare('GET', at), post: declare('POST', at), put: declare('PUT', at), delete: declare('DELETE', at) };
}

/** Declares operations of one of the older services: `service('ServicoATO').post('consultaEstadoLiberacaoDispositivo')`. */
export function service(name: string) {
  const at = { host: HOST_CENTRALIZADOR, base: `/servico/${name}` };
  return { get: declare('GET', at), post: declare('POST', { ...at, versioned: true }) };
}

/** Declares operations of the server that describes screens. In its answers, null may have a meaning, so `templates` reads them. */
export const templateServer = {
  post: declare('POST', { host: HOST_OSTREL, base: '/ostrel', usual: { parse: JSON.parse } }),
};

const abroad = { host: HOST_AAI, base: '/aai' };
/** Declares operations of the bank's units abroad. */
export const unitsAbroad = {
  get: declare('GET', abroad),
  post: declare('POST', abroad),
  put: declare('PUT', { ...abroad, skipsEmptyBody: true }),
};

interface System {
  host: string;
  base: string;
  headers?: Headers;
  versioned?: boolean;
  logOk?: boolean;
  usual?: OperationOptions;
  /** If everything is in the address, the request has no body, not even an empty record. */
  skipsEmptyBody?: boolean;
}

function declare(method: 'GET' | 'POST', system: System): DeclarePost;
function declare(method: 'PUT' | 'DELETE', system: System): DeclarePut;
function declare(method: Method, { host, base, headers, skipsEmptyBody, usual, ...kind }: System): unknown {
  return (path: string, given: OperationOptions & { read?: (answer: any) => any } = {}) => {
    const row = { ...usual, ...given };
    const changes = row.changes ?? (row.signed || row.mayBeEmpty || method === 'PUT' || method === 'DELETE');
    const operation = { method, path: `${base}/${path}`, headers: row.headers, signed: row.signed, changes };

    const read = (text: string, isSigned: boolean) => {
      let answer = readAnswer(text, row.parse);
      // An empty record doesn't prove that the bank has carried out an order.
      if (!hasContent(answer) || (isSigned && JSON.stringify(answer) === '{}')) {
        const untold = isSigned ? UNKNOWN_OUTCOME_MESSAGE : !changes && (row.otherwise ?? GENERAL_ERROR_MESSAGE);
        const failure = !row.mayBeEmpty && (row.empty ?? untold);
        if (failure) throw new KovError(failure);
        if (row.mayBeEmpty && changes) answer = doneWithoutContent();
        else delete answer.response;
      }
      const pendencia = pendencyIn(answer.pendencia);
      if (row.readsPendency) answer = { ...answer, pendencia };
      else if (pendencia) throw leftToColleague(pendencia);
      const { check = changes || isSigned ? checkEffect : undefined } = row;
      check?.(answer);
      return row.read ? row.read(answer) : answer;
    };

    const call = async (input: object = {}, password?: string) => {
      if (row.signed && !password) throw new KovError('Digite sua senha para continuar.', { nothingDone: true });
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
      const body = skipsEmptyBody && Object.keys(rest).length === 0 ? undefined : rest;
      const sent = send(inQuery ? { ...message, url: withQuery(url, rest) } : { ...message, url, body });
      if (row.onFailure) sent.catch((failure) => row.onFailure?.(failure, url, rest));
      // Some operations only change something if they are signed.
      if (!changes && !(password && row.changes === undefined)) return sent;
      return (row.changes === 'draft' ? sent : followChange([method, url, rest], sent)).finally(tellBankChange);
    };

    return Object.assign(call, operation);
  };
}

/**
 * `fill` replaces placeholders by members of the input. Members that were used that way are missing in `rest`, which becomes the
 * body.
 */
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
