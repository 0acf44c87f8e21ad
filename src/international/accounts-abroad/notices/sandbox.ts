/*
 * Plays the bank's side of the messages in the sandbox. Messages aren't stored: `noticesFor`
 * builds them anew for each request from the customer's accounts, refused payments and cards, and
 * from the bank's clock. What is kept is a small mark for each `codigo`, with whether it was read
 * and what was answered. The list joins both, and the two operations that change something go
 * through `findMark`. A message's `codigo` must therefore stay the same from one request to the
 * next, or its mark is lost.
 */
import { DateUtil } from '@/core/date';
import { type Answer, addUp, type Bank, type Customer, drawPdf, foreign, holderOf, INTEREST_ABROAD, refuse } from '@/sandbox';
import { sentCardsOf } from '../cards/sandbox';
import { formatDay } from '../frame/dates';
import { formatAmount } from '../frame/money';
import { answerAbroad, fileOf, inOwnLanguage, say } from '../frame/sandbox';
import { getArquivo, getNotificacoes, marcarComoLida, type Notificacao, registraRespostaNotificacao } from './operations';

/**
 * Keeps a real `Date` for sorting. The text in `data` is only made when the list is sent.
 */
type Notice = Pick<Notificacao, 'codigo' | 'titulo' | 'texto' | 'nomeArquivo' | 'opcoes'> & { date: Date };

/** Asked the day before the sandbox was started. */
const questionFor = (customer: Customer, { startedOn }: Bank): Notice => ({
  codigo: '1',
  date: DateUtil.addDays(startedOn, -1),
  titulo: say(customer, 'Como você quer receber seus extratos?', 'How do you want to get your statements?'),
  texto: say(
    customer,
    'A partir do próximo mês, você pode ter seus extratos só pelo aplicativo, em “Saldo e atividade”.',
    'From next month on, you can have your statements in the app only, under “Balance and activity”.',
  ),
  opcoes: [
    { codigo: 'APP', texto: say(customer, 'Só pelo aplicativo', 'In the app only') },
    { codigo: 'PAPEL', texto: say(customer, 'Também pelo correio', 'By mail as well') },
  ],
});

/** At the end of January, customers get the form about the interest of the year before. */
const issuedOn = (year: number) => new Date(year + 1, 0, 31);

/**
 * Both the message and its document are made from this result, so they name the same year and sum.
 */
function latestTaxForm({ accounts }: Customer, { clock }: Bank) {
  const now = clock.now();
  const lastYear = now.getFullYear() - 1;
  // The form of last year counts only once its day has come. On January 30, 2026, the form for
  // 2025 is still to be issued, so the year is 2024. From January 31, 2026, at midnight, it is
  // 2025.
  const year = issuedOn(lastYear) <= now ? lastYear : lastYear - 1;
  // Takes the interest of all accounts together, since there is one form for each customer and not
  // one for each account.
  const earned = accounts
    .flatMap(({ entries }) => entries)
    .filter(({ date, description }) => description === INTEREST_ABROAD && date.getFullYear() === year);
  return { year, date: issuedOn(year), interest: addUp(earned.map(({ amount }) => amount)) };
}

function taxFormsFor(customer: Customer, bank: Bank): Notice[] {
  const { year, date, interest } = latestTaxForm(customer, bank);
  // Without interest in that year there is no form, and so no message about one.
  if (interest === 0) return [];
  return [
    {
      codigo: `1099-${year}`,
      date,
      titulo: say(customer, `Seu informe de juros de ${year} está pronto`, `Your interest statement for ${year} is ready`),
      texto: say(customer, 'Guarde o documento para a sua declaração de impostos.', 'Keep the document for your tax return.'),
      nomeArquivo: `Form 1099-INT ${year}.pdf`,
    },
  ];
}

/** Nothing else tells customers abroad that a payment wasn't made: transfers disappear from their list. */
const refusalsFor = (customer: Customer): Notice[] =>
  customer.accounts.flatMap(({ refused, currency }) =>
    refused.map(({ id, date, amount, to, counterpart = to ? holderOf(to).name : '', reason, meaning }) => {
      // `counterpart` is the name in the refused payment if it has one. Otherwise it's the holder
      // of the account in `to`, or empty if there is no `to` either.
      const money = formatAmount(foreign(amount), currency, fileOf(customer).idioma);
      // The prefix keeps these codes apart from the question's. A payment with the id 1 becomes
      // "X1", and doesn't share the mark of message "1".
      return {
        codigo: `X${id}`,
        date,
        titulo:
          meaning === 'invoice'
            ? say(customer, 'A fatura do cartão não foi paga', 'The card statement was not paid')
            : say(customer, 'Transferência agendada não foi feita', 'A scheduled transfer was not made'),
        texto: `${say(customer, `${money} para ${counterpart}`, `${money} to ${counterpart}`)}. ${inOwnLanguage(customer, reason)}.`,
      };
    }),
  );

/** Whoever asks for a card is told that they will hear of it. */
const sentCardsFor = (customer: Customer, { clock }: Bank): Notice[] =>
  sentCardsOf(customer)
    .filter(({ sent }) => sent <= clock.now())
    .map(({ number, sent, arrives, holder }) => {
      // `formatDay` is given the day as "YYYY-MM-DD" text, so the date is converted first.
      const day = formatDay(DateUtil.format(arrives, 'YYYY-MM-DD'), fileOf(customer).idioma);
      return {
        codigo: number,
        date: sent,
        titulo: say(customer, 'Seu cartão está a caminho', 'Your card is on its way'),
        texto: say(
          customer,
          `O cartão de ${holder} chega até ${day}. Depois, ative-o em “Cartões”.`,
          `The card of ${holder} arrives by ${day}. Then activate it under “Cards”.`,
        ),
      };
    });

/** Newest first. */
const noticesFor = (customer: Customer, bank: Bank): Notice[] =>
  [questionFor(customer, bank), ...taxFormsFor(customer, bank), ...refusalsFor(customer), ...sentCardsFor(customer, bank)].sort(
    (one, other) => +other.date - +one.date,
  );

/**
 * Both fields are missing until the customer does something. An empty mark means unread and
 * unanswered.
 */
interface Mark {
  lida?: boolean;
  resposta?: string;
}

/** Whether the customer has read and answered a message. */
const markOf = (customer: Customer, { codigo }: { codigo: string }) =>
  customer.records(`notice abroad ${codigo}`, (): Mark => ({}));

/**
 * Returns the mark itself for the caller to write to. This works only as long as `markOf` hands
 * out the stored object and not a copy.
 */
function findMark(customer: Customer, bank: Bank, named: { codigo: string }): Mark {
  // Checked before `markOf` is called, so that an unknown code is refused with 404 and doesn't
  // leave a mark behind.
  if (!noticesFor(customer, bank).some(({ codigo }) => codigo === named.codigo)) {
    throw refuse(404, say(customer, 'Notificação não encontrada', 'Notification not found'));
  }
  return markOf(customer, named);
}

export const answers: Answer[] = [
  answerAbroad(getNotificacoes, ({ customer, bank }) =>
    noticesFor(customer, bank).map(({ date, ...notice }): Notificacao => {
      // `notice` has lost only its `date`, so it still has the `codigo` that `markOf` needs.
      const { lida = false, resposta } = markOf(customer, notice);
      return { ...notice, data: DateUtil.format(date, 'YYYY-MM-DD'), lida, resposta };
    }),
  ),
  answerAbroad(getArquivo, ({ asker, customer, bank }) => {
    // Drawn at the moment of the request, from the same figures as the message.
    const { year, date, interest } = latestTaxForm(customer, bank);
    const { idioma } = fileOf(customer);
    return drawPdf({
      title: `Form 1099-INT ${year}`,
      issuedAt: date,
      blocks: [
        {
          facts: [
            { label: say(customer, 'Titular', 'Recipient'), value: asker.name },
            { label: say(customer, 'Juros recebidos', 'Interest income'), value: formatAmount(foreign(interest), 'USD', idioma) },
            { label: say(customer, 'Emitido em', 'Issued on'), value: formatDay(DateUtil.format(date, 'YYYY-MM-DD'), idioma) },
          ],
        },
      ],
    });
  }),
  answerAbroad(marcarComoLida, ({ body, customer, bank }) => {
    // Marking a message again changes nothing.
    findMark(customer, bank, body).lida = true;
  }),
  answerAbroad(registraRespostaNotificacao, ({ body, customer, bank }) => {
    // Keeps the code of the option, such as "APP", and not its text. The list returns it as
    // `resposta`. Whether the message was read is a separate mark.
    findMark(customer, bank, body).resposta = body.codigoOpcao;
  }),
];
