import { passGate } from '@/core/authorisation';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { changeAnswer, optional } from '@/core/query';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask, tell } from '@/journeys/asking/ask';
import { alertError, run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { tellFailure } from '../pages';
import {
  createEmailRequest,
  deleteEmailRequest,
  type Email,
  type EmailChange,
  getAddress,
  getEmailsRequest,
  getPhone,
  updateEmailRequest,
} from './operations';
import { translate } from './texts';

export async function loadRegistrationData() {
  const [addresses, phones, emails] = await Promise.all([optional(getAddress()), optional(getPhone()), getEmailsRequest()]);
  return { addresses, phones, emails };
}

/** The toast appears once the previous screen has slid away. The change was made, so it appears even if the list can't be loaded. */
export async function refreshRegisteredEmails(done: 'Registered' | 'Updated' | 'Deleted') {
  const emails = await optional(getEmailsRequest());
  if (emails) changeAnswer(loadRegistrationData, undefined, (held) => ({ ...held, emails }));
  setTimeout(() => showToast({ message: translate(`menu.myRegister.feedbackEmail${done}`) }), 300);
}

/** The bank sends e-mails about money to these addresses, so changes need an authorised phone. */
async function changeEmails(
  done: Parameters<typeof refreshRegisteredEmails>[0],
  send: () => Promise<unknown>,
  navigation: Navigation,
  tell = tellFailure(navigation),
) {
  if (!(await passGate(navigation.navigate))) return;
  // After a lost answer, the list shows what has become of the address.
  const tellOrLeave = (error: Error) =>
    error instanceof Unconfirmed ? alertError(error, { leave: navigation.goBack }) : tell(error);
  if (!(await run(() => send().then(() => true), tellOrLeave))) return;
  navigation.goBack();
  await refreshRegisteredEmails(done);
}

const tellNotCreated = (error: Error) =>
  tell({
    icon: 'payment-attention',
    title: 'E-mail não adicionado',
    text: customerText(error),
  });

export const saveRegistrationEmail = (change: EmailChange, codigoSequencial: number | undefined, navigation: Navigation) =>
  codigoSequencial === undefined
    ? changeEmails('Registered', () => createEmailRequest(change), navigation, tellNotCreated)
    : changeEmails('Updated', () => updateEmailRequest({ codigoSequencial, ...change }), navigation);

export async function confirmEmailDeletion({ codigoSequencia: codigoSequencial, textoEmail }: Email, navigation: Navigation) {
  const isSure = await ask({
    icon: 'bin',
    title: 'Excluir e-mail?',
    text: translate('menu.myRegister.emailRegister.deleteEmail.request.description', { email: textoEmail }),
    yes: 'Confirmar',
    no: 'Cancelar',
    critical: true,
  });
  if (isSure) await changeEmails('Deleted', () => deleteEmailRequest({ codigoSequencial }), navigation);
}
