/*
 * Holds the wording and behaviour of the information screens in one table. The screen that shows a
 * notice reads its texts, runs checkSurvey and then onOpen when it opens, and calls buttonAction
 * when the main button is pressed. The functions receive the opening task and take the navigation,
 * the client and the job codes from it, so the table keeps no state of its own.
 */
import type { NewsKind } from '@/design-system/components/icon/NewsMark';
import type { Result } from '@/journeys/pages/ResultScreen';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants as EVENTS } from '../core/events';
import { leaveOpening } from '../core/leave';
import { goToLoginCpf, loginScreen } from '../core/logins';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import type { OpeningTask } from '../core/useTask';
import { findSurvey } from './operations';

/** The texts and actions of an information screen. */
export interface Notice {
  title: string;
  text: string;
  kind?: NewsKind;
  icon?: string;
  /**
   * Without a buttonAction this text is also sent as the event, so new wording changes the event
   * too.
   */
  buttonTitle: string;
  /** Defaults to opening the next task. */
  buttonAction?(task: OpeningTask): void;
  /** A second button. */
  other?(task: OpeningTask): Result['other'];
  /**
   * Runs before onOpen. If it fails, or answers without an https address, no survey is offered.
   */
  checkSurvey?(task: OpeningTask): Promise<{ url?: string }>;
  /**
   * Runs after the survey request has settled, and only if the screen is still open. Its result is
   * ignored and a failure stays silent.
   */
  onOpen?(task: OpeningTask): Promise<unknown>;
}

const leave = ({ navigation }: OpeningTask) => leaveOpening(navigation);
/** Tells the bank that the applicant has seen the message. */
const markAsSeen = ({ jobCode, mciTask }: OpeningTask) => OnboardingJobManager.markJobAsDone({ jobCode, mciTask });

/** Keyed by route. */
export const NOTICES: Record<string, Notice | undefined> = {
  PropEnviada: {
    title: 'Proposta enviada, agora é só esperar.',
    text: 'Recebemos suas informações e estamos fazendo a sua análise. Você vai receber uma resposta em até 3 dias úteis.',
    icon: 'check-circle-2',
    buttonTitle: 'ENTENDI',
    buttonAction: leave,
    checkSurvey: ({ client }) => findSurvey({ numeroProtocoloSolicitacaoConta: client.protocol }),
    onOpen: markAsSeen,
  },
  ProposalUnderReview: {
    title: 'Quase lá. Estamos finalizando sua análise.',
    text: 'Nosso prazo médio é de 3 dias úteis. Enviaremos um SMS assim que tivermos uma resposta.',
    kind: 'waiting',
    buttonTitle: 'OK',
    // A buttonAction replaces the default action together with the event that one sends, so this
    // one has to send its own.
    buttonAction(task) {
      checkAndSendFireBaseEvent(EVENTS.BTN_PROPOSAL_UNDER_REVIEW);
      leave(task);
    },
  },
  ProposalApproved: {
    title: 'Sua proposta foi aprovada!',
    text: 'Faltam só as últimas etapas.',
    buttonTitle: 'Continuar',
    // Completes the task itself, whereas the default action only asks for the next screen.
    buttonAction(task) {
      checkAndSendFireBaseEvent(EVENTS.BTN_PROPOSTA_APROVADA);
      void task.complete();
    },
  },
  ProposalRefused: {
    title: 'Não foi possível aprovar seu pedido',
    text: 'Desta vez a análise não permitiu seguir. Você pode fazer um novo pedido mais tarde ou conversar conosco em uma agência.',
    kind: 'notice',
    buttonTitle: 'ENTENDI',
    buttonAction: leave,
  },
  AlertAlreadyClient: {
    title: 'Você já é \nnosso cliente!',
    text: 'Identifique-se com senha e economize tempo no envio da documentação para contratação de outros produtos.',
    kind: 'notice',
    icon: 'interface-information-solid',
    buttonTitle: 'CONTINUAR',
    buttonAction: ({ navigation }) => loginScreen(navigation),
    // Both buttons lead to the login; this one passes 'aai' along for people whose account is
    // abroad.
    other: ({ navigation }) => ({ label: 'Minha conta é no exterior', onPress: () => loginScreen(navigation, 'aai') }),
  },
  Final: {
    title: 'Seu cartão está a caminho',
    text: 'Entre com seu CPF e a senha que você criou para acompanhar a entrega e a fatura.',
    buttonTitle: 'Entrar com meu CPF',
    // Leaves the opening before asking for the login, so that the login is the last navigation
    // requested.
    buttonAction(task) {
      leave(task);
      goToLoginCpf(task.navigation, task.client.cpf);
    },
    onOpen: markAsSeen,
  },
};
