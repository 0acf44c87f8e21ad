/*
 * Holds a young customer's request until the bank reports the guardian's consent. Each press of
 * the main button asks the bank anew: a yes completes the task, and another answer shows a message
 * and leaves the customer here. The second button depends on the login, because the list of
 * dependents belongs to a logged-in customer; without a login it offers to cancel the request.
 */
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { cancelRequest } from '../../core/leave';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { findConsent } from './operations';

/** A young customer's request stays here until the adult has agreed. */
export default function GuardianConsentStep(props: TaskProps) {
  const task = useTask(props);

  async function look() {
    const consent = await run(() => findConsent({ numeroProtocoloSolicitacaoConta: task.client.protocol }));
    // If `run` gives back nothing, neither branch applies, so a question without an answer isn't
    // presented as a missing consent.
    if (isYes(consent?.indicadorAutorizacao)) await task.complete();
    else if (consent) KovAlert.alert('Seu pedido fica guardado até lá.', 'INFO', 'A autorização ainda não chegou');
  }

  const authorizeHere = {
    label: 'Sou responsável e quero autorizar',
    onPress: () => task.navigation.navigate('DependentAuthorizationList'),
  };
  // Allows applicants who have named the wrong adult to start again.
  const giveUp = { label: 'Cancelar pedido', onPress: () => cancelRequest(task.navigation) };
  return (
    <FormStep
      task={task}
      title="Falta a autorização de quem é responsável por você"
      text="Assim que ela for dada, você continua daqui."
      asksToLeave={false}
      button="Já foi autorizado"
      other={KovUser.isUserLoggedIn() ? authorizeHere : giveUp}
      onSubmit={look}
    >
      <Note>Quem é responsável entra no Kov com a própria conta e abre Autorizar dependentes, no menu Serviços.</Note>
    </FormStep>
  );
}
