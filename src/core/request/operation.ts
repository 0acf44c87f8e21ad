import { KovError, leftToColleague, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import type { WithoutCents } from '@/core/text';
import { encodeSegment, HOST, HOST_AAI, HOST_CENTRALIZADOR, HOST_OSTREL, withQuery } from './addresses';
import { doneWithoutContent, hasContent, type Keeps, readAnswer, tidy, withList } from './answer';
import { tellBankChange } from './changes';
import { inLogin } from './inLogin';
import { type Kinds, readKinds } from './kinds';
import { followChange } from './lostChanges';
import { CREDENTIAL, type Headers, type Method } from './message';
import { pendencyOf } from './pendency';
import { send } from './send';
import { fillTexts, type Texts } from './texts';
import type { Doubtful } from './yes-no';

/** A server operation as a typed function. The sandbox bank finds its answer by method and path. */
export interface Operation<Q, A, R = any, C = OperationRow['changes']> {
  /** The promise has no such member. It only tells TypeScript that a function that returns it changes something too. */
  (...input: Input<Q>): Promise<A> & { readonly changes?: C };
  readonly method: Method;
  /** For example "/qor-pgr/api/v1/bacen/consultaComprovantePIX". A "{name}" is replaced by the body's member of that name. */
  readonly path: string;
  /** Placeholders work here too: `{ 'X-QOR-CONTEUDO-COMPROVANTE': '{token}' }`. */
  readonly headers?: Headers;
  /** Whether it changes something at the bank, even without a password. */
  readonly changes: C;
  /** Never set. It only carries the type of the server's answer before `read`. */
  readonly raw?: R;
}
type Input<Q> =
  Record<string, never> extends Q ? [body?: WithoutCents<Q>, password?: string] : [body: WithoutCents<Q>, password?: string];

export interface OperationRow {
  /** The operation needs the customer's password, and isn't sent without it. */
  signed?: boolean;
  /** Set this if an answer without content is a failure. It is the failure's message. */
  empty?: string;
  /** The failure's message when the server gives none. */
  otherwise?: string;
  /**
   * An empty answer means success. For other orders it leaves the outcome unknown, so only say `false` if the customer needs
   * something in the answer, or if the order is looked up.
   */
  mayBeEmpty?: boolean;
  /**
   * The operation changes something at the bank. This is assumed for signed operations, `mayBeEmpty`, PUT and DELETE. `'draft'`
   * means that nothing is binding yet, for example in a quote. If the answer gets lost, it can simply be sent again.
   */
  changes?: boolean | 'draft';
  /** `read` itself handles answers that leave the order to another user of the company. For others, they become an error. */
  readsPendency?: boolean;
  /** For systems that also put refusals into successful answers. Throws if this is one. */
  check?(answer: any): void;
  /** The request continues even if the customer logs out in the meantime. */
  outlivesLogin?: boolean;
  headers?: Headers;
  /** Runs before each request and returns additional headers, such as a captcha's token. If it fails, nothing is sent. */
  guard?(): Promise<Headers>;
  /** 60 seconds by default, and more for uploads. */
  timeoutMs?: number;
}

/** For an operation's row: the message of all failures without one of their own, also of an answer without content. */
export const failsWith = (text: string) => ({ empty: text, otherwise: text });

/** For an operation's row: tells the system that the gateway fills in the customer's number. */
export const withoutMci = { headers: { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' } };

/** The name of the only list in an answer. An answer that may also be a list itself has to be read with `listIn`. */
type ListIn<A> = Extract<A, readonly unknown[]> extends never ? SingleName<ListNames<A>> : never;
type ListNames<A> = Exclude<AllListNames<A>, `lista${string}Erro${string}` | 'listaMatrizOcorrencia'>;
type AllListNames<A> = string extends keyof A
  ? never
  : A extends object
    ? { [K in keyof A]-?: 0 extends 1 & A[K] ? never : NonNullable<A[K]> extends readonly unknown[] ? K : never }[keyof A]
    : never;
/** Never if `N` stands for several names. */
type SingleName<N, Each = N> = Each extends unknown ? ([N] extends [Each] ? N : never) : never;

interface Read<R> {
  /** Texts of the answer that are shown together with other words. If one is missing, it is read as ''. */
  texts?: Texts<R>;
  /** Members that the app compares or takes apart, such as codes. Some servers send "1" for 1, or the reverse. */
  kinds?: Kinds<R>;
}

/** If the bank may leave out each member of the answer to an order, the row has to say what an empty answer means. */
export type Tells<A> =
  Record<string, never> extends A ? { signed?: false } | { mayBeEmpty: boolean } | { empty: string } : unknown;

/**
 * If an answer contains one list, the row has to repeat the name under which the app reads it: `list: 'listaConta'`. The list is then
 * also found if the bank calls it something else. Otherwise customers would be told that there is nothing.
 */
type NamesList<A> = [ListIn<A>] extends [never] ? { list?: undefined } : { list: ListIn<A> };
/** Without a row, an answer can't contain a single list. TypeScript's message then shows the row that is missing. */
type PathAlone<A> = [ListIn<A>] extends [never] ? Path<A> : `Add { list: '${ListIn<A> & string}' } after the path`;

/**
 * The bank may leave out any list or record. So the type of its answer can't promise one, and TypeScript asks each reader what a
 * missing one means: that there is none, a detail that isn't shown, or a failure. Only what `read` returns is certain.
 */
export type Path<Sent> = 0 extends 1 & Sent
  ? Untyped
  : [Promised<Sent>] extends [never]
    ? [Doubtful<Sent>] extends [never]
      ? string
      : `Is '${Doubtful<Sent> & string}' yes or no? The list in core/request/yes-no.ts has to agree`
    : `The bank may leave out a list or record, so write '${Promised<Sent> & string}?' in the answer's type, or add 'having'`;
/** `any` would promise everything. */
type Untyped = "Write the type of what the bank sends: post<Input, Answer, Sent>, or 'unknown' if 'read' examines it";
/**
 * The names of all lists and records in a type that aren't optional. It only looks five records deep, as some contain themselves.
 * TypeScript also takes an amount in another currency for a record, so numbers are left out.
 */
type Promised<T, Name = never, Depth extends 1[] = []> = 0 extends 1 & T
  ? never
  : T extends number
    ? never
    : T extends readonly (infer Entry)[]
      ? Name | Promised<Entry, never, Depth>
      : T extends object
        ? Depth['length'] extends 5
          ? never
          : Name | { [K in keyof T]-?: Promised<T[K], Certain<T, K>, [...Depth, 1]> }[keyof T]
        : never;
/** A `Record<string, …>` promises nothing. */
type Certain<T, K extends keyof T> = undefined extends T[K] ? never : string extends K ? never : K;

/**
 * What the bank sends if an operation with `read` doesn't say it: the members of the answer, perhaps without its lists and records. A
 * list may come inside a record, and where a text comes from, only `read` knows.
 */
type SentFor<A> = A extends readonly unknown[]
  ? A | Record<string, A | undefined>
  : A extends object
    ? Omit<A, Parts<A>> & Partial<Pick<A, Parts<A>>>
    : unknown;
type Parts<A> = { [K in keyof A]-?: A[K] extends number ? never : A[K] extends object ? K : never }[keyof A];

interface Declare<Row, C> {
  <Q = void, A = object>(path: PathAlone<A>): Operation<Q, A, A, C>;
  /** `read` converts the server's answer into what callers need. */
  <Q = void, A = object, R = SentFor<A>>(
    path: Path<R>,
    row: Row & Read<R> & NamesList<R> & { read: (answer: R) => A },
  ): Operation<Q, A, R, C>;
  // The last one, because TypeScript's messages are about that.
  <Q = void, A = object>(path: Path<A>, row: Row & Read<A> & Tells<A> & NamesList<A> & { read?: Untyped }): Operation<Q, A, A, C>;
}

// Screens may only ask (`useAnswer`) what certainly changes nothing.
type AsksOnly = OperationRow & ({ changes: false } | { changes?: undefined; signed?: false; mayBeEmpty?: false });
type Drafts = OperationRow & { changes: 'draft' };
type DeclarePost = Declare<AsksOnly, false> & Declare<Drafts, 'draft'> & Declare<OperationRow, true>;
type DeclarePut = Declare<OperationRow, true>;

/**
 * Declares operations of one system behind the API gateway: `gateway('pgr').post('v1/bacen/consultaComprovantePIX')`. `usual`
 * applies to all of them.
 */
export function gateway(system: string, usual?: Pick<OperationRow, 'empty' | 'otherwise' | 'check'>) {
  const at = { host: HOST, base: `/qor-${system}/api`, headers: { Host: 'Draxel' }, logOk: true, usual };
  return { get: declare('GET', at), post: declare('POST', at), put: declare('PUT', at), delete: declare('DELETE', at) };
}

/** Declares operations of one of the older services: `service('ServicoATO').post('consultaEstadoLiberacaoDispositivo')`. */
export function service(name: string) {
  const at = { host: HOST_CENTRALIZADOR, base: `/servico/${name}` };
  return { get: declare('GET', at), post: declare('POST', { ...at, versioned: true }) };
}

/** `requestParams` go back to the server as they are. A drop-down field has default texts, and null means that it has none. */
const keepsOfDescriptions: Keeps = (name, { type }) =>
  name === 'requestParams' || (type === 'selectField' && ['label', 'selectionLabel'].includes(name));

/** Declares operations of the server that describes screens. */
export const templateServer = {
  post: declare('POST', { host: HOST_OSTREL, base: '/ostrel', keeps: keepsOfDescriptions }),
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
  /** What isn't tidied in answers. */
  keeps?: Keeps;
  usual?: OperationRow;
  /** If everything is in the address, the request has no body, not even an empty record. */
  skipsEmptyBody?: boolean;
}

function declare(method: 'GET' | 'POST', system: System): DeclarePost;
function declare(method: 'PUT' | 'DELETE', system: System): DeclarePut;
function declare(method: Method, { host, base, headers, keeps, skipsEmptyBody, usual, ...kind }: System): unknown {
  return (path: string, given: OperationRow & Read<any> & { list?: string; read?: (answer: any) => any } = {}) => {
    const row = { ...usual, ...given };
    const changes = row.changes ?? (row.signed || row.mayBeEmpty || method === 'PUT' || method === 'DELETE');
    const operation = { method, path: `${base}/${path}`, headers: row.headers, changes };

    const read = (text: string, isSigned: boolean) => {
      const received = readAnswer(text);
      let answer = tidy(row.list ? withList(received, row.list) : received, keeps);
      if (!hasContent(answer)) {
        const failure = row.empty ?? (isSigned && UNKNOWN_OUTCOME_MESSAGE);
        if (row.mayBeEmpty) answer = doneWithoutContent();
        else if (failure) throw new KovError(failure);
      }
      const pendencia = pendencyOf(answer, isSigned || Boolean(row.readsPendency));
      if (row.readsPendency) answer = { ...answer, pendencia };
      else if (pendencia) throw leftToColleague(pendencia);
      row.check?.(answer);
      if (row.texts) answer = fillTexts(answer, row.texts);
      if (row.kinds) answer = readKinds(answer, row.kinds);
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
