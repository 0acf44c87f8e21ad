import type { Operation } from '@/core/request';
import { Broker } from '../broker/broker';
import type { Listener } from '../broker/listener';
import { HOSTS, hostHeader } from '../hosts';
import { actFor, actUndoably, asBank, asHolder, ofAllHolders } from './asking';
import { type Customer, createCustomers, type Party, partyOf, type SampleCustomers, type User } from './customers';
import { type Account, allAccounts, findNamed, type NamedAccount } from './ledger';
import { endYouth } from './majority';
import { isOnPhone } from './messages';
import { liveThroughYears } from './past/history';
import { type PastPix, sendPastPix } from './past/past-pix';
import { type PastRemittance, sendPastRemittances } from './past/past-remittances';
import { issueSampleSlips } from './past/sample-slips';
import { chargeOverdrafts } from './products/overdraft';
import { createSlips, type Slips } from './products/slips';
import { createSampleRecords, type Records } from './records';
import type { Answer, CustomerVisit } from './requests/answer';
import { header, type Letter, Page, type Reply, reply } from './requests/letters';
import { checkMembers, checkNeeds } from './requests/needs';
import { once } from './requests/once';
import { checkPassword } from './requests/passwords';
import { readBody } from './requests/read-request';
import { Refusal, refuse } from './requests/refuse';
import { createSessions, type Session } from './requests/session';
import { endImpossiblePayments } from './schedule';
import { endImpossibleOrders, LacksSignature, LeftToColleague, mayWait, tellGiver } from './signatures';
import { withState } from './undo';
import { createWorld, type World } from './world';

/**
 * slow: does what was asked but answers after the app has given up. fail: answers with status 500. nonsense: answers with
 * something other than JSON. lost after acting: does what was asked, then the connection breaks off.
 */
export type Misbehaviour = 'slow' | 'fail' | 'nonsense' | 'lost after acting';
const SLOW_MS = 70_000;

const CREDENTIAL = 'X-QOR-AUTH-CREDENTIAL';

export interface Bank extends World {
  /** Sample data have their dates from this day, and not from the day on which somebody first looks at them. */
  startedOn: Date;
  /** The sample customers by first name. New customers are added after them. */
  customers: SampleCustomers & Record<string, Customer>;
  findAccount(named: NamedAccount): Account | undefined;
  /** Accepts the document or customer number of any holder of a joint account. */
  findCustomer(number?: string | number): Customer | undefined;
  /**
   * Reads the data of whoever has this document or customer number, who needn't be logged in. With `findCustomer` alone, it would be the
   * data of the first holder of a joint account. Undefined if the bank doesn't know them.
   */
  readAs<T>(number: string | number | undefined, read: (customer: Customer) => T): T | undefined;
  /** The customer or holder of a joint account with this document or customer number. */
  findParty(number?: string | number): Party | undefined;
  /** What features have created here belongs to nobody, whoever asked for it first. */
  records: Records;
  pastPix: PastPix[];
  pastRemittances: PastRemittance[];
  slips: Slips;
  broker: Broker;
  /** Whether this phone gets the user's messages. In tests, every phone gets them all. */
  isOnPhone(session: Session, user: User): boolean;
  /** Handles any request to the bank, from the server or a test. */
  handle(letter: Letter): Promise<Reply>;
  /** The problem lasts until the returned function is called. */
  misbehave(operation: Pick<Operation<any, any>, 'method' | 'path'>, how: Misbehaviour): () => void;
  /** Logs all customers out. */
  endSessions(): void;
}

/** A company is one party, whoever its employees are. */
const partiesOf = (customer: Customer): Party[] =>
  customer.mode === 'PJ' ? [customer.mainHolder] : customer.users.map((user) => partyOf(customer, user));

const hasNumber =
  (number?: string | number) =>
  ({ document, mci }: Party) =>
    [document, mci].includes(String(number));

/** The bank's servers leave out empty lists, except a whole answer (named '') and where an empty one says something else than none. */
const KEPT = ['', 'response', 'chequeEspecial'];
function withoutEmptyLists(this: unknown, name: string, value: unknown) {
  const isEmptyList = Array.isArray(value) && value.length === 0;
  return isEmptyList && !KEPT.includes(name) && !Array.isArray(this) ? undefined : value;
}

/** Thrown if the connection broke off. The phone gets no answer, but the bank may have done what was asked. */
class LineLost extends Error {}

/**
 * Gives the answers that match a request. If there are several, one with exactly this path takes precedence over one with
 * placeholders; otherwise the first is used.
 */
export type FindAnswers = (method: string, path: string) => Promise<Answer[]>;

/**
 * What a bank begins with: the sample customers, and everything that they have done so far. In a joint account, that was the first holder
 * unless it says otherwise.
 */
export const createPast = () => asHolder(0, livePast);

function livePast() {
  const customers: Bank['customers'] = createCustomers();
  const world = createWorld();
  const pastPix = sendPastPix(customers, world);
  const pastRemittances = sendPastRemittances(customers, world);
  liveThroughYears(customers, world);
  asBank(() => chargeOverdrafts(world, () => Object.values(customers).flatMap(({ accounts }) => accounts)));
  const slips = createSlips(world);
  issueSampleSlips(customers, slips, world.clock.now());
  return { customers, world, pastPix, pastRemittances, slips };
}

export function createBank(
  findAnswers: FindAnswers,
  listeners = async (): Promise<Listener[]> => [],
  { world, ...past } = createPast(),
): Bank {
  const sessions = createSessions();
  const records = createSampleRecords();
  const misbehaving = new Map<string, Misbehaviour>();
  const given = { orders: 0 };

  const bank: Bank = {
    ...world,
    ...past,
    startedOn: world.clock.startedOn,
    broker: new Broker(() => bank, listeners),
    findAccount: (named) => findNamed(allAccounts(bank), named),
    findCustomer: (number) => Object.values(bank.customers).find((customer) => partiesOf(customer).some(hasNumber(number))),
    readAs(number, read) {
      const customer = bank.findCustomer(number);
      const user = customer?.users.find((each) => hasNumber(number)(partyOf(customer, each)));
      return customer && world.actAs(user, () => read(customer));
    },
    findParty: (number) => Object.values(bank.customers).flatMap(partiesOf).find(hasNumber(number)),
    records: withState<Records>((name, initial) => records(name, () => asHolder(0, initial)), records),
    misbehave({ method, path }, how) {
      misbehaving.set(`${method} ${path}`, how);
      return () => misbehaving.delete(`${method} ${path}`);
    },
    endSessions: sessions.endAll,
    isOnPhone,
    handle: once(async (letter) => {
      const { session, newCookie } = sessions.of(letter);
      const answered = await respond(letter, session);
      const cookie = newCookie();
      if (cookie) answered.headers['Set-Cookie'] = cookie;
      return answered;
    }),
  };

  world.contents = [past, records];
  endYouth(bank, bank.customers.lia);

  async function respond(letter: Letter, session: Session): Promise<Reply> {
    try {
      const answer = await findAnswer(letter);
      await answer.prepare?.();
      bank.clock.catchUp();
      endImpossible();
      const how = misbehaving.get(`${answer.operation.method} ${answer.operation.path}`);
      if (how === 'fail') throw refuse(500, 'Serviço indisponível no momento');
      if (how === 'nonsense') return reply(200, '<html><body>Em manutenção</body></html>', 'text/html');
      const visit = session.lifetime.outlast(() => receive(letter, session, answer));
      const isQuestion = !answer.operation.changes && !header(letter, CREDENTIAL);
      const visitLater = () => receive(letter, session.kept(), answer);
      const act = () => actFor(session, () => carryOut(answer, visit, isQuestion, visitLater));
      const result = await session.lifetime.outlast(act).finally(endImpossible);
      if (how === 'lost after acting') throw new LineLost();
      if (how === 'slow') await new Promise((resolve) => setTimeout(resolve, SLOW_MS));
      return result instanceof Page
        ? reply(200, result.text, result.type)
        : reply(200, JSON.stringify(result, withoutEmptyLists) ?? '');
    } catch (problem) {
      if (problem instanceof LineLost) throw problem;
      if (problem instanceof LeftToColleague) return reply(200, JSON.stringify({ pendencia: problem.pendency }));
      if (problem instanceof Refusal) return reply(problem.status, JSON.stringify({ error: problem.message, ...problem.reason }));
      console.error('Sandbox:', problem);
      return reply(500, JSON.stringify({ error: `Erro no banco de testes: ${problem}` }));
    }
  }

  /** Whatever has happened, for example that somebody has paid a bill, may have made orders impossible that wait for a signature or a day. */
  function endImpossible() {
    for (const customer of Object.values(bank.customers)) {
      endImpossibleOrders(bank.clock, customer);
      endImpossiblePayments(customer);
    }
  }

  function hasMovedMoney({ changed }: ReturnType<Bank['rememberAll']>): boolean {
    const parts = new Set<unknown>(changed().map(([part]) => part));
    const cards = Object.values(bank.customers).flatMap((customer) => ofAllHolders(customer, (holder) => holder.cards));
    return allAccounts(bank).some(({ entries }) => parts.has(entries)) || cards.some(({ purchases }) => parts.has(purchases));
  }

  /**
   * If another user of the company has to sign what was asked for, everything that has already been done is undone. The whole request
   * then waits for the signature, and is answered again. Whoever reads a refusal hasn't paid or received anything either.
   */
  async function carryOut(
    answer: Answer,
    visit: CustomerVisit<unknown>,
    isQuestion: boolean,
    visitLater: () => CustomerVisit<unknown>,
  ): Promise<unknown> {
    const { customer } = visit;
    // Remembering everything takes longer than most answers, so unit tests only do it for companies.
    const mayUndo = !isQuestion && customer && (mayWait(customer) || !answer.operation.members);
    const before = mayUndo ? bank.rememberAll(visit.session) : undefined;
    const order = ++given.orders;
    try {
      return await actUndoably(() => answer.give(visit));
    } catch (problem) {
      if (!(problem instanceof LacksSignature)) {
        // If the bank has carried out somebody else's order since, that has to stay.
        if (before && order === given.orders && hasMovedMoney(before)) before.undo();
        throw problem;
      }
      before?.undo();
      const later = visitLater();
      const sent = JSON.stringify([answer.operation.path, visit.body], (name, value) =>
        /senha/i.test(name) ? undefined : value,
      );
      const request: { result?: unknown } = {};
      const isWaiting = bank.giveOrder(problem.owner, { ...problem.order, request: sent }, () => {
        request.result = answer.give(later);
        return request.result;
      });
      if (!isWaiting) return request.result;
      throw new LeftToColleague({
        mensagemCliente: tellGiver(isWaiting),
        numeroPendencia: String(isWaiting.number),
      });
    }
  }

  async function findAnswer(letter: Letter): Promise<Answer> {
    const { host, pathname } = new URL(letter.url);
    const owner = pathname.startsWith('/qor-')
      ? HOSTS.DRAXEL_SERVER
      : pathname.startsWith('/servico/')
        ? HOSTS.CENTRALIZADOR_SERVER
        : host;
    const known = host === owner && header(letter, 'Host') === hostHeader(host);
    const fitting = known ? await findAnswers(letter.method, pathname) : [];
    const [answer] = [...fitting.filter(({ operation }) => operation.path === pathname), ...fitting];
    if (answer) return answer;
    const missing = `Nenhum sandbox.ts responde a ${letter.method} https://${host}${pathname}`;
    console.error(`Sandbox: ${missing}`);
    throw refuse(404, missing);
  }

  function receive(letter: Letter, session: Session, answer: Answer): CustomerVisit<any> {
    const { customer, user } = session;
    if (!answer.forAnyone && !(customer && user)) throw refuse(401, '');
    const body = readBody(letter, answer);
    if (answer.operation.members) checkMembers(answer.operation.members, letter, body);
    if (answer.needs) checkNeeds(answer.needs, letter, body);
    const typed = header(letter, CREDENTIAL);
    // Some services expect something other than a password in this header.
    const isPassword = typeof answer.needs?.headers?.[CREDENTIAL] !== 'string';
    if (answer.operation.signed && !typed) throw refuse(422, 'Informe sua senha');
    if (user && typed && isPassword) checkPassword(user.passwords, typed);
    return {
      body,
      bank,
      session,
      customer: customer as Customer,
      user: user as NonNullable<Session['user']>,
      asker: (customer && user && partyOf(customer, user)) as Party,
      get account() {
        if (!session.account) throw refuse(422, 'Este serviço é para quem tem conta corrente');
        return session.account;
      },
      get password() {
        if (!typed) throw refuse(422, 'Informe sua senha');
        return typed;
      },
    };
  }

  return bank;
}
