import { getLoginParameters } from '@/base/login';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { KovUser, keepSecret, readSecret, takeSecret } from '@/core/user';
import { sign } from '@/journeys/order/sign';
import { onlyFor } from '@/journeys/secret/secret';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { PasswordParams } from './client';
import type { PasswordForm } from './forms';
import { proveDevice } from './proveDevice';

/** Handles of the passwords that were typed. */
export interface Typed {
  current?: string;
  next?: string;
  repeated?: string;
}

interface Sending {
  form: PasswordForm;
  typed: Typed;
  navigation: Navigation;
  params: PasswordParams & Required<Pick<PasswordParams, 'clientParameters' | 'accountChallengeInfo'>>;
}

/** Carries out the form's action and opens its result. */
export async function sendPassword({ form, typed, navigation, params }: Sending) {
  const { current, next = '', repeated = '' } = typed;
  takeSecret(repeated);
  const { accountChallengeInfo, ...handedOn } = params;
  const { idSessaoAvaliacao, isReversePushClient = params.clientParameters.isReversePushClient } = accountChallengeInfo;
  const clientParameters = { ...params.clientParameters, isReversePushClient };
  const { result = 'SuccessfulPassword' } = form;
  const secret = form.signedWith === 'new' ? next : current;
  const waits = result === 'ATMConfirmation';
  let newPassword: string | undefined;

  const signed = sign({
    title: form.signedWith === 'account' ? form.title : form.header,
    confirm: form.confirm ?? form.header,
    typed: secret,
    checksDevice: false,
    repeatable: true,
    tellUnknown: form.createsNew ? tellPerhapsChanged : undefined,
    prepare: async () =>
      form.challenge && proveDevice(form.challenge, getLoginParameters(clientParameters, clientParameters.mode)),
    async send(password, proof) {
      // If the current password was wrong, this runs again and needs the new one a second time.
      const created = readSecret(next) ?? password;
      const request = { ...proof, ...clientParameters, idSessaoAvaliacao };
      const answer = await form.send(request, password, created).catch(form.offersNewPassword ? asForgotten : undefined);
      // Lets the customer log in directly from the result screen.
      if (form.digits === 8 && !waits && !KovUser.isUserLoggedIn()) newPassword = keepSecret(created);
      return answer;
    },
    tell: (refusal) => (refusal.message === FORGOTTEN ? offerNewPassword(navigation, params) : alertError(refusal)),
  });
  if (!(await onlyFor(next, signed))) return;
  if (waits) return navigation.navigate(result, { passwordType: params.passwordType });
  navigation.navigate(result, {
    ...handedOn,
    clientParameters,
    newPassword,
    done: form.done,
    reversePushParameters: isReversePushClient ? { clientParameters, accountChallengeInfo } : {},
  });
}

/** The former password may no longer count, and each try with it brings customers closer to a blocked one. */
const tellPerhapsChanged = () =>
  alertError(
    new Unconfirmed(
      {},
      'Ainda não sabemos se sua senha mudou. A nova talvez já esteja valendo: se uma não for aceita, use a outra.',
    ),
  );

const UNKNOWN_PASSWORD = 'G176';
const FORGOTTEN = 'Sua senha não foi informada corretamente. Altere sua senha de 8 dígitos agora para ter acesso a sua conta.';

/** Elsewhere the bank's message means a typing error. But whoever has blocked the password has typed it often enough. */
function asForgotten(failure: Error): never {
  throw failure.message.includes(UNKNOWN_PASSWORD) ? new KovError(FORGOTTEN, { nothingDone: true }) : failure;
}

/** Offers to create a new password to customers who can't unlock theirs because they have forgotten it. */
function offerNewPassword(navigation: Navigation, { clientParameters }: PasswordParams) {
  function recover() {
    navigation.popToTop();
    navigation.navigate('ForgotPassword', { clientParameters });
  }
  KovAlert.alert(FORGOTTEN, 'ERROR', 'Atenção', recover, ['OK, ENTENDI']);
}
