import { KovError } from '@/core/errors';
import { Money, writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ofAccount } from '@/journeys/amounts/amounts';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { noticeUncertain, order } from '@/journeys/order/order';
import { writeDay } from '../list/days';
import { centsOf } from '../record/entry';
import type { WireFutureEntry } from '../record/types';
import { detailsType, type Kind } from './kinds';
import { type DetailQuery, requestCancelScheduling, requestDetailing, type ScheduleDetail } from './operations';

const CONNECTION_PROBLEM =
  'Aconteceu um problema de conexão com nosso app, tente mais tarde.\n\nEstamos trabalhando para que você possa utilizar o aplicativo Kov o mais rápido possível.';

const processDetail = ({ codigoHistorico, numeroDocumento, data }: WireFutureEntry): DetailQuery => ({
  codigoHistorico,
  numeroDocumento,
  dataLancamento: data,
});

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

const ABOUT_OTHERS = {
  repeated: ' Os outros agendamentos desta repetição continuam.',
  once: '',
  /** Only the details say whether an entry is repeated, and there are none for some types. */
  unknown: ' Se ele se repete, os próximos continuam.',
};

/** Cancels an entry after a confirmation. Returns whether it was cancelled. */
export async function cancelSchedule(entry: WireFutureEntry, frequency: keyof typeof ABOUT_OTHERS): Promise<boolean> {
  const agrees = await askInSheet({
    id: 'CANCEL_SCHEDULING',
    title: 'Cancelar este agendamento?',
    text: `${entry.textoHistorico}, ${writeMoney(ofAccount(Money.abs(centsOf(entry.valor))))}, ${writeDay(entry.data)}. O valor não vai sair da sua conta.${ABOUT_OTHERS[frequency]}`,
    yes: 'Sim, cancelar',
    no: 'Manter agendamento',
    critical: true,
  });
  if (!agrees) return false;
  // Cancelling can safely be repeated, so the customer may stay on the screen.
  const done = await order({
    send: () => requestCancelScheduling(processDetail(entry)),
    showsEnding: false,
    tellUnknown: noticeUncertain,
  });
  if (done) showToast({ message: 'Agendamento cancelado' });
  return done !== undefined;
}
