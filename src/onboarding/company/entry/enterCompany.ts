import type { Navigation } from '@/core/navigation';
import { isNo } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { KovClientManager } from '../../core/client';
import { OnboardingJobManager as jobs } from '../../core/OnboardingJobManager';
import { TASKS } from '../../core/tasks';
import { findOpeningState, type OpeningState, TRACKING_STATE } from '../tracking/operations';
import { type Company, openSolicitation, validateCompany } from './operations';
import { consultClientIsMei, createClient } from './request';

const showTracking = (state: OpeningState, navigation: Navigation, more?: object) =>
  jobs.navigate('Tracking', navigation, { codigoEstadoRastreamento: state.codigoEstadoRastreamento - 1, ...more });

/** A representative without an account has to agree to be registered as a customer. Returns whether they continue. */
async function registerNonAccountHolder() {
  const agrees = await ask({
    icon: 'ui-user',
    title: 'Vamos fazer também o seu cadastro',
    text: 'Como você ainda não tem conta no Kov, pediremos seus dados e um documento com foto.',
    yes: 'Fazer meu cadastro',
    no: 'Agora não',
  });
  if (agrees) await jobs.markJobAsDone({ jobCode: TASKS.COMPANY_ENTRY.code, mciTask: KovClientManager.getClient().mci });
  return agrees;
}

/**
 * Opens the first task of a new request, or the current state of an existing one. Call this while the loading indicator is shown.
 */
export async function enterCompany(company: Company, navigation: Navigation): Promise<void> {
  const { cnpj } = company;
  await validateCompany(company);
  const status = await findOpeningState({ numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: cnpj });
  const isNew = isNo(status.indicadorExistenciaSolicitacao);
  if (status.codigoEstadoRastreamento === TRACKING_STATE.OPENED) return showTracking(status, navigation, { cnpj });

  const solicitation = await openSolicitation(company);
  createClient(solicitation);
  // Existing requests are checked too, because an earlier attempt may have stopped at this point.
  const isBeingFilled = isNew || status.codigoEstadoRastreamento === TRACKING_STATE.FILLING;
  const souMei = isBeingFilled && (await consultClientIsMei());
  if (isBeingFilled && (await jobs.isOpen(TASKS.COMPANY_ENTRY.code)) && !(await registerNonAccountHolder())) return;

  if (souMei && KovClientManager.getClient().isPilot) jobs.navigate('SouMei', navigation);
  else if (isNew) await jobs.navigateToNextScreen(navigation);
  else showTracking(status, navigation);
}
