import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { bankDay } from '@/journeys/source/bankDay';
import { createOnce, mayExist } from '@/journeys/task/createOnce';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { requestPaymentDetail } from '../requests/operations';
import { loadRequests } from '../requests/records';
import { isLoggedInAs, isSameAccount, type Receiver, receiverOf, writeNumbers } from './accounts';
import { logInHere } from './entry';
import { type CreatedRequest, createPaymentRequest, type NewRequest } from './operations';
import { fetchToken, heldToken } from './token';

const NO_TOKEN_AFTER_LOGIN = 'Serviço indisponível temporariamente. Tente criar sua solicitação pela área logada.';
const NO_TOKEN = 'Serviço indisponível temporariamente. Tente de novo em instantes.';

export interface Created {
  paymentRequest: CreatedRequest;
  receiver: Receiver;
}

/**
 * Creates the request. A login is only necessary if the phone has no valid token. Undefined if the customer cancelled or there
 * was an error, in which case the customer has been told.
 */
export async function createRequest(
  form: NewRequest,
  receiver: Required<Receiver>,
  navigation: Navigation,
): Promise<Created | undefined> {
  const creation = ['payment request', receiver.numbers, form];

  const create = (token: string, to: Receiver = receiver) =>
    createOnce({
      key: creation,
      send: () => createPaymentRequest({ ...form, token }),
      // Without a login, the bank doesn't list the requests.
      list: async () => (KovUser.isUserLoggedIn() ? loadRequests(to.numbers) : []),
      idOf: ({ id }) => id,
      // Before a login, nobody knows which requests existed already. An older one for the same purpose isn't the new one.
      isLike: ({ nome, valor, data, ativo }) =>
        nome === form.descricao && (Number(valor) || 0) === form.valor && data === bankDay() && ativo,
      async read({ id, nome, data, valor }): Promise<CreatedRequest> {
        const { link = '', qrCode } = await requestPaymentDetail({ id });
        return { id, nome, data, valor, link, qrCode };
      },
    }).then((paymentRequest) => ({ paymentRequest, receiver: to }));

  if (isLoggedInAs(receiver.account)) {
    return run(async () => {
      const token = await fetchToken(receiver.numbers);
      if (!token) throw new KovError(NO_TOKEN);
      return create(token);
    });
  }

  const withoutLogin = await run(async () => {
    // After a lost answer, only the list tells whether the request exists.
    const held = mayExist(creation) ? undefined : await heldToken(receiver);
    if (!held) return 'needs a login';
    return create(held.token).catch(async (failure) => {
      // Tokens expire, and the bank has no certain code for it. If there is another reason, it is repeated after the login.
      if (!failure.nothingDone) throw failure;
      await held.forget();
      return 'needs a login' as const;
    });
  });
  if (withoutLogin !== 'needs a login') return withoutLogin;

  if (!(await logInHere(navigation, receiver))) return undefined;
  return run(async () => {
    const entered = receiverOf();
    const token = await optional(fetchToken(entered?.numbers));
    if (!token || !entered?.numbers) {
      KovAlert.alert(NO_TOKEN_AFTER_LOGIN);
      return void navigation.goBack();
    }
    if (isSameAccount(receiver.numbers, entered.numbers)) return create(token);
    // All accounts can be used for the login, so the money might go to a different one than before.
    const text = `Você entrou com ${entered.account.nickname} (${writeNumbers(entered.numbers)}). Quer receber nesta conta?`;
    const agrees = await ask({ title: 'Esta não é a conta escolhida', text, yes: 'Receber nesta', no: 'Voltar' });
    return agrees ? create(token, entered) : undefined;
  });
}
