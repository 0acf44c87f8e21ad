import {
  gateway,
  type Kinds,
  listNamed,
  needed,
  type Operation,
  type OperationRow,
  type Path,
  readKinds,
  type Tells,
} from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

const agro = gateway('agro');

/** For whatever the customer can't go on without. */
export const present = <T>(part: T | undefined): T => needed(part, FAILURE);

interface Read<A, R = A> {
  /** Our name for the only list in the answer, which the bank may call something else. */
  list?: string;
  /** Members that the app compares or takes apart. See `core/request/kinds.ts`. */
  kinds?: Kinds<A>;
  /** Fails if something is missing without which the customer can't go on. */
  read?(answer: Partial<R>): A;
}
type Row<A, R = A> = Read<A, R> & Pick<OperationRow, 'changes' | 'signed' | 'mayBeEmpty'>;
const readAs = (data: any, { list, kinds = {}, read = (answer) => answer }: Read<any>) =>
  read(readKinds(list ? listNamed(list)(data) : data, kinds) as any);

// The rural credit system answers in five different ways.

/** The answer is used as it is. */
export function ask<Q = void, A = object, R = A>(path: Path<R>, row?: Read<A, R>): Operation<Q, A, A, false>;
export function ask<Q = void, A = object, R = A>(path: Path<R>, row: Row<A, R> & Tells<A>): Operation<Q, A, A, true>;
export function ask(path: string, { list, kinds, read, ...row }: Row<any> = {}): Operation<any, any, any, any> {
  return agro.post<any, any, unknown>(`v1/${path}`, {
    ...row,
    empty: FAILURE,
    read: (data) => readAs(data, { list, read }),
  });
}

/** The data are inside `response`. */
export function query<Q = void, A = object, R = A>(path: Path<R>, row?: Read<A, R>): Operation<Q, A, { response?: A }, false>;
export function query<Q = void, A = object, R = A>(
  path: Path<R>,
  row: Row<A, R> & Tells<A>,
): Operation<Q, A, { response?: A }, true>;
export function query(path: string, { list, kinds, read, ...row }: Row<any> = {}): Operation<any, any, any, any> {
  return agro.post<any, any, { response?: object }>(`v1/${path}`, {
    ...row,
    empty: FAILURE,
    read: ({ response }) => readAs(present(response), { list, kinds, read }),
  });
}

/** The data are inside `response`, unless the bank has none and answers nothing. `read` then gets an empty record. */
export const find = <Q, A, R extends object = A & object>(
  path: Path<Partial<R>>,
  read: (found: Partial<R>) => A,
  kinds?: Kinds<A>,
) =>
  agro.post<Q, A, unknown>(`v1/${path}`, {
    read: (answer) => readAs(read((answer as { response?: Partial<R> }).response ?? {}), { kinds }),
  }) as Operation<Q, A, { response?: Partial<R> }, false>;

/** Changes something. The answer is empty. */
export const tell = <Q = void>(path: string, row?: Pick<OperationRow, 'signed'>) =>
  agro.post<Q>(`v1/${path}`, { ...row, mayBeEmpty: true });

/** Changes something. It was successful if the answer contains `info`, even if there is nothing else in it. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, boolean, { info?: string }>(`v1/${path}`, { changes: true, read: (answer) => present('info' in answer) });
