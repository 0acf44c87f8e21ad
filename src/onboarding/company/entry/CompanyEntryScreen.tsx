/*
 * Takes the CNPJ and CPF from the form and leads the representative to the right place: the next
 * task of a new request, or the tracking of an existing one. `submit` first begins a client with
 * the entered data and then runs `enterCompany`, which checks the company, looks up its state,
 * opens the request and registers the representative if needed. An error at any step ends up in
 * `tell`, and the steps already taken at the bank remain.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { isNo } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { CaptchaRefused } from '@/journeys/task/captcha';
import { alertError, run } from '@/journeys/task/run';
import { KovClientManager, useFirstScreen } from '../../core/client';
import { ContaDigitalPJEventConstants, sendContaDigitalPJEvents } from '../../core/events';
import { leaveOpening } from '../../core/leave';
import { OnboardingJobManager as jobs } from '../../core/OnboardingJobManager';
import { TASKS } from '../../core/tasks';
import { Tips } from '../../guided/Tips';
import { findOpeningState, type OpeningState, TRACKING_STATE } from '../tracking/operations';
import { CompanyForm } from './CompanyForm';
import { type Company, openSolicitation, validateCompany } from './operations';
import { consultClientIsMei, createClient } from './request';

/**
 * The tracking screen gets the bank's state code less one, so state 3 is passed as 2. Entries in
 * `more` come last and would win over it.
 */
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
  // Reads the customer number from the current client, so `createClient` must have run before.
  if (agrees) await jobs.markJobAsDone({ jobCode: TASKS.COMPANY_ENTRY.code, mciTask: KovClientManager.getClient().mci });
  return agrees;
}

/**
 * Opens the first task of a new request, or the current state of an existing one. Call this while the loading indicator is shown.
 */
async function enterCompany(company: Company, navigation: Navigation): Promise<void> {
  const { cnpj } = company;
  await validateCompany(company);
  const status = await findOpeningState({ numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal: cnpj });
  const isNew = isNo(status.indicadorExistenciaSolicitacao);
  // An account that is already open needs no new solicitation, so this returns before one is
  // requested and hands the CNPJ to the tracking instead.
  if (status.codigoEstadoRastreamento === TRACKING_STATE.OPENED) return showTracking(status, navigation, { cnpj });

  const solicitation = await openSolicitation(company);
  createClient(solicitation);
  // Existing requests are checked too, because an earlier attempt may have stopped at this point.
  const isBeingFilled = isNew || status.codigoEstadoRastreamento === TRACKING_STATE.FILLING;
  // Requests past the filling stage skip the MEI query and count as not MEI here. The query comes
  // before the registration, so if it fails, the representative isn't asked yet.
  const souMei = isBeingFilled && (await consultClientIsMei());
  // The order matters: the task is looked up only while the request is being filled, and the
  // question appears only if that task is open. Whoever declines stays on the form and can correct
  // the CPF.
  if (isBeingFilled && (await jobs.isOpen(TASKS.COMPANY_ENTRY.code)) && !(await registerNonAccountHolder())) return;

  // Outside the pilot an MEI takes the same way as other companies.
  if (souMei && KovClientManager.getClient().isPilot) jobs.navigate('SouMei', navigation);
  else if (isNew) await jobs.navigateToNextScreen(navigation);
  else showTracking(status, navigation);
}

const PILOT_TIPS = [
  { label: 'Seu celular já sai liberado', icon: 'unlocked-device' },
  { label: 'Você escolhe o pacote de serviços', icon: 'box-handle' },
];

export default function CompanyEntryScreen({ navigation, route }: ScreenProps) {
  const isPilot = route.name === 'OnboardingPJPiloto';
  const begin = useFirstScreen(route.name);

  // After a refused captcha, closing the alert leaves the journey. Other errors keep the form open
  // for another try.
  const tell = (error: Error) =>
    alertError(error, { leave: error instanceof CaptchaRefused ? () => leaveOpening(navigation) : undefined });

  function submit(company: Company) {
    sendContaDigitalPJEvents(ContaDigitalPJEventConstants.PJ_BTN_REGISTRO_CNPJ_CPF);
    // Must come before `enterCompany`, which reads `isPilot` from the client at its end.
    begin({ variant: 'company', isPilot, ...company });
    return run(() => enterCompany(company, navigation), tell);
  }

  return (
    <CompanyForm title="Qual é a sua empresa?" text="Se você já começou um pedido, continuamos de onde parou." onSubmit={submit}>
      {isPilot && <Tips items={PILOT_TIPS} />}
    </CompanyForm>
  );
}
