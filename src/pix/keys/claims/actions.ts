/*
 * Carries out the steps of moving a key between institutions or people, for the side that wants it
 * and the side that has it. Each change is sent with `order` or, when the holder decides, with
 * `sign` and a password. Both get the state the key should end in. After a success, the customer
 * sees either the changed key or a message that the request was cancelled.
 */
import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { run } from '@/journeys/task/run';
import { KEY_SCREENS } from '../constants';
import { formatMaskKey } from '../kinds';
import { goBackToKeys, moveOn, startNewRegistration } from '../navigation';
import {
  cancelarReivindicacaoChaveReivindicador,
  cancelClaimWithPassword,
  confirmPossessionClaim,
  gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio,
  incluirReivindicacaoChave,
  type KeyRecord,
  receberReivindicacaoChave,
  requestFor,
} from '../operations';
import { endingIn, keyAfter } from '../queries';
import type { StateName } from '../states';
import { stateOf } from '../status';

/**
 * `HELD_ELSEWHERE` is named separately because it lacks the prefix. Without a known state the key
 * is treated as a possession claim.
 */
const isPortability = (key: KeyRecord) => stateOf(key) === 'HELD_ELSEWHERE' || stateOf(key)?.startsWith('PORTABILITY');

export const sendCode = (key: KeyRecord) => run(() => gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio(requestFor(key)));

/**
 * The screen for the code opens only if a code was sent.
 */
export async function proveByCode(key: KeyRecord, navigation: Navigation) {
  if (await sendCode(key)) navigation.navigate(KEY_SCREENS.DICT_CODE_VALIDATION, { key });
}

/** The directory doesn't register a key again that is only waiting for its code. */
export async function offerCode(key: KeyRecord, { title, subject }: KovError, navigation: Navigation) {
  const offer = 'Se você começou o cadastro e só falta confirmar a chave, peça um novo código.';
  // `filter` drops a missing subject, so the text doesn't begin with an empty line.
  const text = [subject, offer].filter(Boolean).join('\n');
  if (await ask({ title, text, yes: 'Enviar código', no: 'Agora não' })) await proveByCode(key, navigation);
}

async function tellCancelled(key: KeyRecord, text: string, navigation: Navigation) {
  // `key` is still the record from before the cancellation, so its state tells which kind of
  // request it was.
  const title = isPortability(key) ? 'Portabilidade cancelada' : 'Reivindicação cancelada';
  const wantsAnother = await ask({
    title,
    text,
    icon: 'check',
    yes: 'Cadastrar outra chave',
    no: 'Voltar às chaves',
  });
  if (wantsAnother) startNewRegistration(navigation);
  else goBackToKeys(navigation);
}

/**
 * Looks the key up again, because the record at hand has the old state. If that fails, the
 * customer stays on the current screen.
 */
async function showOutcome(key: KeyRecord, expected: StateName, navigation: Navigation) {
  const changed = await run(() => keyAfter(key, expected));
  if (changed) moveOn(changed, navigation);
}

// For the customer who wants the key

export async function requestKey(key: KeyRecord, navigation: Navigation) {
  // A key in `HELD_ELSEWHERE` should become `PORTABILITY_REQUESTED`, others
  // `POSSESSION_REQUESTED`. The order and the lookup afterwards use the same value.
  const wanted = isPortability(key) ? 'PORTABILITY_REQUESTED' : 'POSSESSION_REQUESTED';
  if (await order({ send: () => incluirReivindicacaoChave(requestFor(key)), ...endingIn(key, wanted) }))
    await showOutcome(key, wanted, navigation);
}

export async function withdrawRequest(key: KeyRecord, navigation: Navigation) {
  const isSure = await ask({
    title: isPortability(key) ? 'Cancelar o pedido de portabilidade?' : 'Cancelar a reivindicação?',
    text: `A chave ${formatMaskKey(key)} continua onde está hoje.`,
    yes: 'Sim, cancelar pedido',
    no: 'Manter pedido',
    critical: true,
  });
  // Nothing has been sent at this point, so declining leaves the request as it was.
  if (!isSure) return;
  const send = () => cancelarReivindicacaoChaveReivindicador(requestFor(key));
  if (await order({ send, ...endingIn(key, 'REQUEST_WITHDRAWN') }))
    await tellCancelled(key, 'A chave continua onde estava.', navigation);
}

export async function receiveKey(key: KeyRecord, navigation: Navigation) {
  if (await order({ send: () => receberReivindicacaoChave(requestFor(key)), ...endingIn(key, 'ACTIVE') }))
    await showOutcome(key, 'ACTIVE', navigation);
}

// For the customer who has the key

export async function keepKey(key: KeyRecord, navigation: Navigation) {
  // Refusing a request leaves the key with its holder, which is why the expected state is
  // `ACTIVE`, as it is in `receiveKey` for the other side.
  const send = (password: string) => cancelClaimWithPassword(requestFor(key), password);
  const title = `Manter ${formatMaskKey(key)} no Kov`;
  if (await sign({ title, confirm: 'Recusar pedido', send, ...endingIn(key, 'ACTIVE') }))
    await tellCancelled(key, 'A chave continua recebendo na mesma conta.', navigation);
}

export async function releaseKey(key: KeyRecord, navigation: Navigation) {
  const send = (password: string) => confirmPossessionClaim(requestFor(key), password);
  // From `PORTABILITY_CLAIM` the key should end in `PORTED_AWAY`, and from a possession claim in
  // `CLAIMED_AWAY`.
  const wanted = isPortability(key) ? 'PORTED_AWAY' : 'CLAIMED_AWAY';
  if (await sign({ title: `Liberar ${formatMaskKey(key)}`, confirm: 'Liberar', send, ...endingIn(key, wanted) }))
    await showOutcome(key, wanted, navigation);
}
