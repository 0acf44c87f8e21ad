import { KovError } from '@/core/errors';
import { isYes, Money } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { ask } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { order } from '@/journeys/order/order';
import { run } from '@/journeys/task/run';
import { writeDay } from '../list/days';
import { centsOf } from '../record/entry';
import type { WireFutureEntry } from '../record/types';
import { detailsType, type Kind } from './kinds';
import { type DetailQuery, requestCancelScheduling, requestDetailing, type ScheduleDetail } from './operations';

const CONNECTION_PROBLEM =
  'Aconteceu um problema de conexão com nosso app, tente mais tarde.\n\nEstamos trabalhando para que você possa utilizar o aplicativo Kov o mais rápido possível.';

const processDetail = (entry: WireFutureEntry): DetailQuery => ({ ...entry, dataLancamento: entry.data });

/**
 * Checks that the details don't belong to another entry, so that nobody cancels the wrong one. What the bank leaves out is
 * taken from the list.
 */
function validateResponse(answer: Partial<ScheduleDetail>, { valor, data }: WireFutureEntry, kind: Kind): ScheduleDetail {
  if ((detailsType(answer) ?? kind) !== kind) throw new KovError(CONNECTION_PROBLEM);
  return { ...answer, valor: answer.valor || valor, dataAgendamento: answer.dataAgendamento || data };
}

export const findDetail = async (entry: WireFutureEntry, kind: Kind) =>
  validateResponse(await requestDetailing(processDetail(entry)), entry, kind);

/** For types of entries that have no screen of their own. The bank may know their details nevertheless. */
export async function cancelListed(entry: WireFutureEntry): Promise<void> {
  const found = await run(() => requestDetailing(processDetail(entry)).catch((): Partial<ScheduleDetail> => ({})));
  if (found) await cancelSchedule(entry, found);
}

const describe = ({ textoHistorico, valor, data }: WireFutureEntry) =>
  `${textoHistorico}, ${writeOfAccount(Money.abs(centsOf(valor)))}, ${writeDay(data)}`;

/** Returns what the customer wants to cancel, or undefined for nothing. */
async function askWhat(entry: WireFutureEntry, { frequencia }: Partial<ScheduleDetail>) {
  const about = `${describe(entry)}.`;
  if (frequencia)
    return choose<'entry' | 'series'>({
      title: 'O que você quer cancelar?',
      text: about,
      closeLabel: 'Manter agendamento',
      options: [
        { label: 'Só este agendamento', description: 'Os outros desta repetição continuam', value: 'entry' },
        { label: 'A repetição inteira', description: 'Este e os outros desta repetição', value: 'series' },
      ],
    });
  const agrees = await ask({
    title: 'Cancelar este agendamento?',
    text: `${about} O valor não vai sair da sua conta. Se ele se repete, os próximos continuam.`,
    yes: 'Sim, cancelar',
    no: 'Manter agendamento',
    critical: true,
  });
  return agrees ? 'entry' : undefined;
}

const CANCELLED = { entry: 'Agendamento cancelado', series: 'Repetição cancelada' };

/**
 * Cancels an entry, and its whole series if the customer wants that. `leave` returns to the list, which no longer contains the entry
 * if it was cancelled.
 */
export async function cancelSchedule(entry: WireFutureEntry, detail: Partial<ScheduleDetail>, leave = () => {}): Promise<void> {
  const what = await askWhat(entry, detail);
  if (!what) return;
  // Not what the details say about it: only the customer's choice may cancel the series.
  const indicadorCancelamentoSerie = what === 'series' ? 'S' : undefined;
  const done = await order({
    title: `Cancelar ${what === 'series' ? 'repetição' : 'agendamento'}: ${describe(entry)}`,
    send: () => requestCancelScheduling({ ...detail, ...processDetail(entry), indicadorCancelamentoSerie }),
    leave,
  });
  if (!done) return;
  leave();
  const cancelled = isYes(done.answer.indicadorCancelamentoSerie) ? 'series' : 'entry';
  // If the bank doesn't say that the series has ended, the next entries may have been cancelled or not.
  showToast({ message: cancelled === what ? CANCELLED[what] : 'Agendamento cancelado. Confira se os próximos ainda aparecem.' });
}
