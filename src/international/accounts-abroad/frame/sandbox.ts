import type { Operation } from '@/core/request';
import { type Account, answer, answerAnyone, asRefusal, type Customer, type CustomerVisit, refuse, type Visit } from '@/sandbox';
import type { ContaKey } from '../account/operations';
import { getRotulos, gravarIdiomaSelecionado } from '../labels/operations';
import { completeRotulos, languageOf } from '../labels/own';
import type { Envelope } from './AaiRestClient';
import type { Conta } from './store';

/** The bank's branches abroad. */
const UNITS: Record<string, Pick<Conta, 'siglaAgencia' | 'nomeAgencia' | 'siglaPais'>> = {
  '9001-2': { siglaAgencia: 'MII', nomeAgencia: 'Kov Miami', siglaPais: 'US' },
  '9002-0': { siglaAgencia: 'NYK', nomeAgencia: 'Kov New York', siglaPais: 'US' },
};

/** The bank abroad's data about a customer. */
export const fileOf = ({ records }: Customer) => records('abroad', () => ({ idioma: 'pt-BR', autorizado: 'N' }));

/** Returns the text in the customer's language: `say(customer, 'Conta não encontrada', 'Account not found')`. */
export const say = (customer: Customer, portuguese: string, english: string) =>
  languageOf(fileOf(customer).idioma) === 'pt' ? portuguese : english;

const inEnvelope = <A>(objetoRetorno: A): Envelope<A> => ({
  mensagemSucesso: true,
  textoMensagem: '',
  objetoRetorno,
  codigoMensagem: 0,
  mensagemInternacionalizada: true,
  tipoMensagem: 1,
});

/** Translations of the ledger's messages, which exist only in Portuguese. */
const ENGLISH: Record<string, string> = {
  'Saldo insuficiente': 'Insufficient funds',
  'Valor inválido': 'Invalid amount',
  'Senha incorreta': 'Wrong password',
  'Senha bloqueada': 'Password blocked',
  'Esta senha é fácil de adivinhar': 'This password is easy to guess',
  'Código incorreto': 'Wrong code',
  'Este código não vale mais': 'This code is no longer valid',
  'Você errou muitas vezes. Tente amanhã.': 'Too many mistakes. Try again tomorrow.',
  'Limite de desafios atingido': 'No more codes can be sent today',
};

/** A refusal by the ledger in the customer's language. */
export const inOwnLanguage = (customer: Customer, message: string) => say(customer, message, ENGLISH[message] ?? message);

/** Customers switch between their accounts without a new login, so the account is always the one that the request names. */
export type VisitAbroad<Q> = Omit<CustomerVisit<Q>, 'account'>;

/**
 * Answers an operation for accounts abroad. `give` returns the `objetoRetorno`, and errors are converted to the format of these
 * answers.
 */
export const answerAbroad = <Q, A>(
  operation: Operation<Q, any, Envelope<A>>,
  give: (visit: VisitAbroad<Q>) => NoInfer<A> | Promise<NoInfer<A>>,
) => answer(operation, (visit) => enveloped(() => give(visit), visit.customer));

/** Answers an operation that needs no login. */
export const answerAbroadToAnyone = <Q, A>(
  operation: Operation<Q, any, Envelope<A>>,
  give: (visit: Visit<Q>) => NoInfer<A> | Promise<NoInfer<A>>,
) => answerAnyone(operation, (visit) => enveloped(() => give(visit)));

async function enveloped<A>(give: () => A | Promise<A>, customer?: Customer): Promise<Envelope<A>> {
  try {
    return inEnvelope(await give());
  } catch (problem) {
    const { message } = asRefusal(problem);
    return { mensagemSucesso: false, textoMensagem: customer ? inOwnLanguage(customer, message) : message };
  }
}

/** Finds the account in a request. */
export function accountOf(customer: Customer, { siglaAgencia, numeroConta }: ContaKey): Account {
  const account = customer.accounts.find(
    ({ branch, number }) => UNITS[branch]?.siglaAgencia === siglaAgencia && number === numeroConta,
  );
  if (!account) throw refuse(404, say(customer, 'Conta não encontrada', 'Account not found'));
  return account;
}

/** The branch that has this account. */
export const unitOf = ({ branch }: Account) => UNITS[branch];

export const keyOf = ({ branch, number }: Account): ContaKey => ({
  siglaAgencia: UNITS[branch].siglaAgencia,
  numeroConta: number,
});

/** How long the delivery of a card takes. */
function cardForecasts(idioma: string): Record<string, string> {
  const within = (days: number) => (languageOf(idioma) === 'pt' ? `até ${days} dias úteis` : `up to ${days} business days`);
  return {
    previsaoNormal: within(20),
    previsaoNormalEUA: within(10),
    previsaoUrgente: within(7),
    previsaoUrgenteEUA: within(3),
  };
}

export const answers = [
  answerAnyone(getRotulos, ({ body }) =>
    inEnvelope({ ...(completeRotulos(body.idioma) as Record<string, string>), ...cardForecasts(body.idioma) }),
  ),
  answerAbroad(gravarIdiomaSelecionado, ({ body, customer }) => {
    fileOf(customer).idioma = `${body.idioma}-${body.pais}`;
  }),
];
