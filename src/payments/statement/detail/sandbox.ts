import { DateUtil } from '@/core/date';
import { isValidCnpj, isValidCpf, isYes, Money, writeMoney } from '@/core/text';
import {
  type Account,
  ANY,
  announced,
  answer,
  type CustomerVisit,
  described,
  futureEntriesOf,
  hasAccount,
  type JourneyVisit,
  reais,
  refuse,
  type SandboxJourney,
  type Scheduled,
} from '@/sandbox';
import { wireEntry, wireFutureEntry } from '../record/sandbox';
import { mayCancel } from './kinds';
import { type DetailQuery, requestCancelScheduling, requestDetailing } from './operations';

/** The statements of savings and salary accounts have future entries too, but the request doesn't say from which account it is. */
function find({ account, customer, body }: Pick<CustomerVisit<DetailQuery>, 'account' | 'customer' | 'body'>) {
  const accounts = [account, ...customer.accounts];
  const plan = accounts.flatMap(({ scheduled }) => scheduled).find(({ id }) => id === Number(body.numeroDocumento));
  if (!plan) throw refuse(404, 'Este agendamento já foi pago ou cancelado');
  return { plan, seenBy: accounts.find(({ scheduled }) => scheduled.includes(plan)) ?? account };
}

const listedBy = (account: Account, plan: Scheduled) => wireFutureEntry(account, announced(account, plan));

function keyOf(chave?: string) {
  if (!chave) return { tipoChave: 1 };
  if (chave.includes('@')) return { tipoChave: 5, chave: chave.replace('@', ' ') };
  return { chave, tipoChave: chave.startsWith('+') ? 4 : isValidCpf(chave) ? 2 : isValidCnpj(chave) ? 3 : 7 };
}

/** Bills that the customer can cancel are repeated every month. */
function frequencyOf({ repeats, endSeries, isCancellable }: Scheduled): number | undefined {
  if (repeats) return { monthly: 1, weekly: 2 }[repeats];
  return endSeries && isCancellable ? 1 : undefined;
}

const needs = { fields: { numeroDocumento: ANY, dataLancamento: ANY } };

export const answers = [
  answer(
    requestDetailing,
    (visit) => {
      const { plan, seenBy } = find(visit);
      const listed = listedBy(seenBy, plan);
      const isOwn = plan.from === seenBy;
      return {
        codigoHistorico: listed.codigoHistorico ?? 0,
        numeroDocumento: visit.body.numeroDocumento ?? '',
        dataAgendamento: listed.data,
        valor: listed.valor,
        frequencia: frequencyOf(plan),
        ...(isOwn
          ? {
              nomeFavorecido: listed.textoSubHistorico,
              agenciaFavorecido: plan.to?.branch,
              contaFavorecido: plan.to?.number,
              ...keyOf(plan.key),
            }
          : { nomePagador: listed.textoSubHistorico }),
      };
    },
    needs,
  ),
  answer(
    requestCancelScheduling,
    (visit) => {
      const { plan, seenBy } = find(visit);
      const payer = plan.from ?? seenBy;
      // Whoever only receives it, such as the other holder of a joint account, has no say in it.
      if (!hasAccount(visit.customer, payer) || !mayCancel(listedBy(payer, plan)))
        throw refuse(422, 'Este agendamento não pode ser cancelado');
      const endSeries = isYes(visit.body.indicadorCancelamentoSerie) ? plan.endSeries : undefined;
      endSeries?.();
      plan.cancel();
      return { mensagem: 'Agendamento cancelado', ...(endSeries && { indicadorCancelamentoSerie: 'S' }) };
    },
    needs,
  ),
];

const { screen, linesOf } = described;
const inCurrency = (amount: number, { currency }: Account) =>
  writeMoney(Money.of(reais(amount), currency === 'USD' ? 'US$' : 'R$'));

function settledEntry({ params: { lancamento }, account, bank }: JourneyVisit) {
  // A transfer between two of the customer's accounts has the same number in both, but leaves one and arrives in the other.
  const named = [account, ...account.owner.accounts]
    .flatMap(({ entries }) => entries)
    .filter(({ id }) => id === Number(lancamento?.numeroDocumento));
  const entry = named.find((each) => wireEntry(each, bank.clock.now()).valor === lancamento.valor) ?? named[0];
  if (!entry) throw refuse(404, 'Este lançamento não foi encontrado.');
  const { id, amount, date, description, counterpart, balance } = entry;
  const lines = linesOf({
    Data: DateUtil.format(date, 'DD/MM/YYYY'),
    [amount < 0 ? 'Para' : 'De']: counterpart,
    Documento: lancamento.numeroDocumento ?? String(id),
    'Saldo depois': inCurrency(balance, account),
  });
  const icon = amount < 0 ? 'banking-money-send' : 'banking-money-receive';
  return screen('IntroVIZ', 'Lançamento', { icon, title: description, amount: inCurrency(amount, account), lines });
}

function allScheduled({ account, bank }: JourneyVisit) {
  const items = futureEntriesOf(account, bank.clock.now()).map(({ amount, date, description, counterpart }) => ({
    title: description,
    value: inCurrency(amount, account),
    description: counterpart,
    secondaryValue: DateUtil.format(date, 'DD/MM/YYYY'),
  }));
  return screen('HeaderList', 'Agendamentos', { listProps: { items, emptyText: 'Nada agendado por enquanto' } });
}

export const journeys: SandboxJourney[] = [
  { partnerName: 'detalhamento-extrato', serviceName: 'cntr-dett-lqdd', start: settledEntry },
  { partnerName: 'detalhamento-extrato', serviceName: 'central-detalhamentos', start: allScheduled },
];
