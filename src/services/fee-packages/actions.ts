/*
 * Turns the loaded package data into actions that either start `packageFlow` or explain why it
 * can't start. All three actions end in `begin`, unless a pending change or cancellation stops
 * them first.
 */
import type { Navigation } from '@/core/navigation';
import { ask, tell } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { startOf } from './fees';
import { type PackageDraft, packageFlow } from './flow';
import { FAILURE, type Home, isComing } from './queries';

/** The possible actions for the current or the scheduled package. */
export function actionsOn({ packages, pending, mayChange }: Home, navigation: Navigation, isScheduled = false) {
  const coming = isComing(packages) ? `${packages.nomePackageAgendado} começa em ${startOf(packages)}. ` : '';

  function begin(task: PackageDraft['task']) {
    // `mayChange` has three states: true starts the flow, undefined means the permission is not
    // known and shows a failure, and false tells the user they lack the power.
    if (mayChange) return packageFlow.begin({ task, packages, isScheduled }, navigation);
    if (mayChange === undefined) return alertError(FAILURE);
    tell({
      lead: 'Alerta',
      title: 'Você não tem poderes para realizar esta transação.',
      text: 'Solicite outra pessoa com poderes para concluir a operação.',
      yes: 'OK',
    });
  }

  return {
    async join() {
      // Asks just when a permitted user would replace a pending change. Without permission it goes
      // straight to `begin`, which explains the refusal.
      const goesOn =
        !(mayChange && pending.change) ||
        (await ask({
          title: 'Você já tem uma troca agendada',
          text: `${coming}O que você escolher agora toma o lugar.`,
          yes: 'Escolher outra opção',
          no: 'Manter a troca agendada',
        }));
      if (goesOn) begin('join');
    },
    changeDay: () => begin('change day'),
    cancel() {
      if (isScheduled || !mayChange || !pending.cancellation) return begin('cancel');
      tell({
        title: 'O cancelamento já está agendado',
        text: coming
          ? `Ele vale a partir de ${startOf(packages)}. Para desistir dele, cancele o agendamento.`
          : 'O banco ainda está registrando seu pedido.',
      });
    },
  };
}
