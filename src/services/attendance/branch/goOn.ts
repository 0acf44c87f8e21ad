/*
 * Checks the choice of a branch and moves the flow on, for both screens that list branches. An
 * appointment at the customer's own branch first needs an answer about the account manager. Each
 * way of giving up ends without calling next, so the customer stays on the screen.
 */
import { fetchAnswer } from '@/core/query';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { SchedulingConstants } from '../constants';
import type { AttendanceDraft } from '../flow';
import { type Agency, findPortfolio } from '../operations';
import { hasManager } from '../service';

/** Continues with the chosen branch. At their own branch, customers can ask for their account manager. */
export async function goOn(
  { attendanceType, agency }: AttendanceDraft,
  mine: number | undefined,
  next: (changes: { agency: Agency; withManager: boolean }) => Promise<void>,
) {
  if (!agency) return KovAlert.alert('Por favor, selecione uma agência para o seu atendimento.', 'ERROR');
  const isVisit = attendanceType === SchedulingConstants.ATENDIMENTO_AGENDADO;
  // With mine 1234, an appointment at branch 1234 asks. Branch 5678, a ticket or an undefined mine
  // gives false without asking.
  const withManager = isVisit && agency.codigoAgencia === mine && (await askForManager());
  // false is a real answer and goes on. Only undefined stops here.
  if (withManager !== undefined) await next({ agency, withManager });
}

/** Returns undefined if the customer cancels. */
async function askForManager(): Promise<boolean | undefined> {
  const wanted = await choose({
    title: 'Com quem você quer falar?',
    options: [
      { label: 'Com meu gerente', description: 'Nos horários livres da agenda dele', iconName: 'ui-user', value: true },
      { label: 'Com quem estiver livre', description: 'Mais horários para escolher', iconName: 'ui-clock', value: false },
    ],
  });
  // Passes on both false, for anyone who is free, and undefined, for a cancelled question, without
  // looking up the manager.
  if (!wanted) return wanted;
  const found = await run(async () => hasManager(await fetchAnswer(findPortfolio)));
  if (found === false) KovAlert.alert('Você ainda não tem um gerente. Escolha falar com quem estiver livre.', 'INFO');
  // Turns false into undefined, because false would book a visit without the manager the customer
  // asked for.
  return found || undefined;
}
