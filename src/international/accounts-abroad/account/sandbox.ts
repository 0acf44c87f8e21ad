/*
 * Answers the account requests out of the sandbox's bank, in the shapes that the operations
 * declare. The answers find the account in the customer's data with accountOf and the request's
 * body, so a request for another account gets another result. Both lists of entries go through
 * activityOf and therefore agree on order and format.
 */
import { DateUtil } from '@/core/date';
import { type Account, type Answer, foreign } from '@/sandbox';
import { accountOf, answerAbroad, unitOf } from '../frame/sandbox';
import { type Atividade, getAtividadeConta, getAtividadePeriodo, getDetalheConta, getSaldoDisponivelConta } from './operations';

const NEWEST = 10;

/**
 * The reversal works on a copy, so the account's own entries keep their order.
 */
const activityOf = ({ entries }: Account): Atividade[] =>
  entries.toReversed().map(({ id, date, amount, description, counterpart }) => ({
    id: String(id),
    data: DateUtil.format(date, 'YYYY-MM-DD'),
    descricao: description,
    nomeContraparte: counterpart,
    valor: foreign(amount),
  }));

export const answers: Answer[] = [
  answerAbroad(getDetalheConta, ({ body, customer, bank }) => {
    const account = accountOf(customer, body);
    return {
      ...unitOf(account),
      numeroConta: account.number,
      moeda: account.currency,
      saldoDisponivel: foreign(account.balance),
      dataAtualAgencia: Number(bank.clock.now()),
    };
  }),
  answerAbroad(getSaldoDisponivelConta, ({ body, customer }) => ({
    saldoDisponivel: foreign(accountOf(customer, body).balance),
  })),
  answerAbroad(getAtividadeConta, ({ body, customer }) => activityOf(accountOf(customer, body)).slice(0, NEWEST)),
  answerAbroad(getAtividadePeriodo, ({ body, customer }) => {
    const [first, last] = [body.dataInicio, body.dataFim].map((day) => DateUtil.formatDate(day, 'YYYYMMDD', 'YYYY-MM-DD'));
    // Days written as YYYY-MM-DD compare as text just as they do as dates, and both ends count.
    return activityOf(accountOf(customer, body)).filter(({ data }) => data >= first && data <= last);
  }),
];
