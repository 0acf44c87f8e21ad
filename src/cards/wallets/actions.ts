/*
 * Carries out what the wallet screens offer: changing a device's state, adding the card to the
 * phone's own wallet and opening the WhatsApp page. The first two go through `sign`, which hands
 * the password to `send`; the third passes the gate and asks for the password itself. Devices are
 * read through a query for the screen, but directly when the outcome of an order has to be looked
 * up.
 */
import { AuthorizedBundleNavigation, passGate } from '@/core/authorisation';
import { isWithoutConsult } from '@/core/authorisation/status';
import { KovError } from '@/core/errors';
import { KovNavigation, KovRenderer } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { timeoutPromise } from '@/core/request';
import { KovRNGooglePay } from '@/core/shell';
import { showToast } from '@/design-system/components/overlay/showToast';
import { passwordLength, sign } from '@/journeys/order/sign';
import { askSecret } from '@/journeys/secret/askSecret';
import { reveal } from '@/journeys/secret/secret';
import { alertError } from '@/journeys/task/run';
import { type Card, nameCard, numberOf } from '../store';
import { type DeviceAction, GooglePayActionEnum, isIn } from './device';
import {
  activateElo,
  activateVisa,
  type Device,
  getListOfDevices,
  reactivateDevice,
  removeDevice,
  suspendDevice,
} from './operations';
import { translate } from './texts';

/**
 * The bank's list may still hold deleted devices. Only the screen's query drops them;
 * `changeDevice` reads the unfiltered list, because it has to find a device as DELETED to confirm
 * a removal.
 */
const isKept = (devices: Device[]) => devices.filter((device) => !isIn(device, 'DELETED'));

export const useDevices = (card: Card) => useAnswer(getListOfDevices, { numeroPlastico: numberOf(card) }, { select: isKept });

/**
 * Gathers what an activation needs and returns a request that still waits for the password. Both
 * failures in here are thrown before anything is sent to the bank.
 */
async function prepareActivation({ bandeira, codigoReferenciaPlastico, codigoReferenciaToken, numeroSequencialToken }: Device) {
  // Only these two brands have an activation operation, so a MASTERCARD device, for example, stops
  // here.
  if (bandeira !== 'ELO' && bandeira !== 'VISA') throw new KovError('Este cartão só pode ser ativado pelo próprio Google Pay.');
  const identificadorDispositivo = await KovRNGooglePay.retrieveDeviceIdentifier().catch(() => {
    throw new KovError('Abra o Google Pay neste celular e tente de novo.');
  });
  const token = { codigoReferenciaPlastico, numeroSequencialToken, identificadorDispositivo };
  // Visa's request also carries the token's reference, which Elo's leaves out.
  return (password: string) =>
    bandeira === 'ELO' ? activateElo(token, password) : activateVisa({ ...token, codigoReferenciaToken }, password);
}

/**
 * The state in which a device must be found for an action to count as done. ATIVAR and REATIVAR
 * both end in ACTIVE.
 */
const becomes = { ATIVAR: 'ACTIVE', REATIVAR: 'ACTIVE', SUSPENDER: 'SUSPENDED', EXCLUIR: 'DELETED' } as const;
/**
 * ATIVAR is missing because its operation depends on the brand. `changeDevice` handles it before
 * indexing this table, which also lets TypeScript accept the remaining three keys.
 */
const changes = { REATIVAR: reactivateDevice, SUSPENDER: suspendDevice, EXCLUIR: removeDevice };

/** `leave` returns to the list, which shows the device's new state. */
export async function changeDevice(card: Card, device: Device, action: DeviceAction, leave: () => void) {
  const { numeroSequencialToken, nomeDispositivo: name } = device;
  const done = await sign({
    // The same phone may have several cards.
    title: `${translate(`cards.digitalWallet.googlePay.question.${action}`, { name })} (${nameCard(card)})`,
    // Picks the request without calling it, so that `send` only has to add the password.
    prepare: async () => ({
      request:
        action === GooglePayActionEnum.ACTIVATE
          ? await prepareActivation(device)
          : (password: string) => changes[action]({ numeroSequencialToken }, password),
    }),
    send: (password, { request }) => request(password),
    // Tells whether an order arrived when its answer doesn't. The exact state matters: a device
    // that was to be suspended but is now DELETED isn't a match, so the suspension isn't reported
    // as done.
    lookUp: async () =>
      (await getListOfDevices({ numeroPlastico: numberOf(card) })).find(
        (each) => each.numeroSequencialToken === numeroSequencialToken && isIn(each, becomes[action]),
      ),
    leave,
  });
  // Without a result, the success message and the return below are both skipped.
  if (!done) return;
  leave();
  const status = action === GooglePayActionEnum.DELETE ? 'critical' : undefined;
  showToast({ status, message: translate(`cards.digitalWallet.googlePay.feedback.${action}`) });
}

/** The wallet's error doesn't say if the phone lacks authorisation, so this checks the status that the bank has just sent. */
function tellNotAdded(refusal: KovError) {
  if (!isWithoutConsult()) alertError(refusal);
  else AuthorizedBundleNavigation.actionNotAuthorized(KovNavigation.navigation?.navigate);
}

/** The customer may have to read terms in the wallet. But a wallet that never answers mustn't leave them behind a loader. */
const WALLET_ANSWERS_IN = 120_000;

/** The phone's wallet talks to the bank itself. It returns true or an error message. */
export async function addToGooglePay(card: Card) {
  const { bandeiraCartao, nomePersonalizadoPortador, quatroUltimosDigitosCartao } = card;
  const known = { numeroPlastico: numberOf(card), bandeiraCartao, nomePersonalizadoPortador, quatroUltimosDigitosCartao };
  const done = await sign({
    title: 'Adicionar ao Google Pay',
    text: nameCard(card),
    async send(password) {
      // Turns the wallet's callback into a promise. It only ever resolves, so a refusal arrives as
      // a string and has to be made an error below.
      const answer = new Promise<true | string>((resolve) => KovRNGooglePay.addGooglePay({ ...known, password }, resolve));
      const result = await timeoutPromise(answer, WALLET_ANSWERS_IN);
      // Compared with `true` itself, because an error message is truthy as well.
      if (result === true) return result;
      // An empty message falls back to the general sentence, so the customer doesn't get a blank
      // alert.
      throw new KovError(result || 'O cartão não foi adicionado ao Google Pay.', { nothingDone: true });
    },
    // Takes over the reporting of a refusal, because the authorisation check has to finish before
    // it is known which of the two messages applies.
    tell: (refusal) => void AuthorizedBundleNavigation.checkAuthorization(() => tellNotAdded(refusal)),
    repeatable: true,
  });
  if (done) showToast({ message: 'Cartão adicionado ao Google Pay.' });
}

/** Passes the password separately, so that it isn't part of the action's address. */
export async function openWhatsAppWallet(card: Card) {
  // The gate comes before the question, so that a customer who can't pass it isn't asked for a
  // password in vain.
  if (!(await passGate(KovNavigation.navigation?.navigate))) return;
  const length = passwordLength();
  const secret = await askSecret({
    title: 'Pagamentos no WhatsApp',
    text: nameCard(card),
    label: `Senha de ${length} dígitos`,
    length,
    confirm: 'Continuar',
  });
  if (!secret) return;
  // The image's address is encoded because an & or = inside it would otherwise split the query. A
  // card without an image sends an empty value.
  const query = `urlImagemCartao=${encodeURIComponent(card.urlDaImagemCartao ?? '')}&numeroPlastico=${numberOf(card)}`;
  KovRenderer.render(`tela/WhatsAppPay/listarTokens?${query}`, { senhaConta: reveal(secret) });
}
