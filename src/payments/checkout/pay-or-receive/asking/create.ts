import { AccountManagerPersistenceAS } from '@/core/accounts';
import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { requestPaymentDetail } from '../requests/operations';
import { loadRequests } from '../requests/records';
import { askedValue } from '../requests/request';
import { isLoggedInAs, isSameAccount, type Receiver, receiverOf, writeNumbers } from './accounts';
import { logInHere, openRequests } from './entry';
import { type CreatedRequest, createPaymentRequest, type NewRequest } from './operations';
import { fetchToken, heldToken } from './token';

const NO_TOKEN_AFTER_LOGIN = 'Serviço indisponível temporariamente. Tente criar sua solicitação pela área logada.';

export interface Created {
  paymentRequest: CreatedRequest;
  receiver: Receiver;
}

/** Finds the request after a lost answer. Without a login, the bank doesn't list any. */
function lookUpIn({ numbers }: Receiver, { valor, descricao }: NewRequest) {
  if (!KovUser.isUserLoggedIn()) return {};
  return newIn(
    () => loadRequests(numbers),
    ({ id }) => id,
    (listed) => listed.nome === descricao && Money.cents(askedValue(listed)) === Money.cents(valor),
    async (found): Promise<CreatedRequest> => {
      const { link = '', qrCode } = await requestPaymentDetail({ id: found.id });
      return { ...found, link, qrCode };
    },
  );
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
  async function create(token: string, to: Receiver = receiver, tell?: (refusal: KovError) => void) {
    const done = await order({
      title: ['Criar solicitação', form.valor && `de ${inReais(form.valor)}`, `(${form.descricao})`].filter(Boolean).join(' '),
      customer: AccountManagerPersistenceAS.findClientForAccount(to.account),
      leave: () => void openRequests(navigation, to.account),
      send: () => createPaymentRequest({ ...form, token }),
      ...lookUpIn(to, form),
      tell,
    });
    return done && { paymentRequest: done.answer, receiver: to };
  }

  if (isLoggedInAs(receiver.account)) {
    const token = await run(() => fetchToken(receiver.numbers));
    return token ? create(token) : undefined;
  }

  const held = await heldToken(receiver);
  if (held) {
    // Tokens expire, and the bank has no certain code for it. If there is another reason, it is repeated after the login.
    const refusals: KovError[] = [];
    const created = await create(held.token, receiver, (refusal) => refusals.push(refusal));
    if (refusals.length === 0) return created;
    await held.forget();
  }

  if (!(await logInHere(navigation, receiver))) return undefined;
  const entered = receiverOf();
  const token = await run(() => optional(fetchToken(entered?.numbers)));
  if (!token || !entered?.numbers) {
    KovAlert.alert(NO_TOKEN_AFTER_LOGIN);
    return void navigation.goBack();
  }
  if (isSameAccount(receiver.numbers, entered.numbers)) return create(token);
  // All accounts can be used for the login, so the money might go to a different one than before.
  const text = `Você entrou com ${entered.account.nickname} (${writeNumbers(entered.numbers)}). Quer receber nesta conta?`;
  const agrees = await ask({ title: 'Esta não é a conta escolhida', text, yes: 'Receber nesta', no: 'Voltar' });
  return agrees ? create(token, entered) : undefined;
}
