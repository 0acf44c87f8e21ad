/*
 * Carries out what a customer can do with a card: block, unblock, release, contactless payment and
 * automatic debit. Blocking and one way of releasing hand over to a server journey through
 * `openCardJourney`. The other changes go to the bank from here, wrapped in `run`, and a success
 * message follows only if `run` yields a truthy result. Contactless and automatic debit first work
 * out the opposite of the card's present state and ask the customer to confirm it, so they depend
 * on how fresh the given card is.
 */
import { open } from '@/core/open';
import { journeyRecord, type Navigation, type TemplateJourney } from '@/core/records';
import { capitalizeWords, flag, hideCardNumber, isYes } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { reveal } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { paramsOf } from '../options';
import { showPage } from '../pages';
import { type Card, changeCard, codeLength, commandCards, debitAnswer, heldNumberOf, keyOf, numberOf } from '../store';
import { releaseFirstTimeRequest, requestContactless, updateAccountDebitInformationRequestV2 } from './operations';
import { translate } from './texts';

export const inform = (title: string, text: string) => KovAlert.alert(text, 'INFO', title);

/**
 * The journey is spread last, so its own fields win over the two defaults.
 */
const openCardJourney = (journey: TemplateJourney, navigation: Navigation) =>
  open(journeyRecord({ partnerName: 'cartoes', entryPoint: 'welcome', ...journey }), navigation);

/** Cards are blocked in a journey run by the server, which may ask why. The switch in the card's data blocks it directly. */
export function blockCard(card: Card, navigation: Navigation) {
  // The full number goes in as the held value from `heldNumberOf`, so the plain digits never
  // appear in the route's params. The masked one shows only the ending, as in `**** **** ****
  // 1234`.
  const cartao = {
    numeroContaCartao: card.numeroContaCartao,
    numeroPlastico: heldNumberOf(card),
    numeroPlasticoMascarado: hideCardNumber(card.quatroUltimosDigitosCartao),
    modalidade: card.nomeModalidade,
    codigoModalidadeCartao: card.codigoModalidadeCartao,
  };
  return openCardJourney({ partner: 'VIP', serviceName: 'blq-dblq-crt', requestParams: { cartao } }, navigation);
}

export async function unblockCard(card: Card) {
  // A failed change ends here, so the customer is never told that a card still blocked has been
  // unblocked.
  if (!(await run(() => changeCard(card, 'blocked', false)))) return;
  inform('Cartão desbloqueado', 'Caso aconteça algum problema, acesse o "fale com a gente".');
}

/** New cards are activated in a journey run by the server. */
export function releaseCard(card: Card, navigation: Navigation) {
  const requestParams = {
    numeroPlastico: heldNumberOf(card),
    nomeModalidade: capitalizeWords(card.nomeModalidade ?? ''),
    urlDaImagemCartao: card.urlDaImagemCartao,
    codigoModalidade: card.codigoModalidadeCartao,
    codigoSubModalidade: card.codigoSubModalidade,
  };
  return openCardJourney({ serviceName: 'lib-crt-novo', requestParams }, navigation);
}

/**
 * Releases the card on a page of the app instead of in a server journey. The page collects the
 * code and `onClick` sends it.
 */
export function releaseCardByCVV(card: Card, navigation: Navigation) {
  showPage(navigation, 'CVV', {
    titleHeader: translate('quickAccess.cvv.pageHeader'),
    title: translate('quickAccess.cvv.title'),
    description: translate('quickAccess.cvv.description', { final: card.quatroUltimosDigitosCartao }),
    label: translate('quickAccess.cvv.label'),
    labelButton: translate('quickAccess.cvv.primaryButtonTitle'),
    length: codeLength(card),
    async onClick(code) {
      // The code is revealed only when the request is built; until then the page hands it around
      // in its held form.
      const send = () => releaseFirstTimeRequest({ numeroPlastico: numberOf(card), cvv: reveal(code) });
      const becomes = { indicadorPendenciaLiberacao: 'N' };
      // On failure the page stays open, so the customer can correct the code and send it again.
      if (!(await run(() => commandCards({ name: 'release', send, card, becomes })))) return;
      navigation.goBack();
      showToast({ message: 'Seu cartão foi liberado com sucesso!' });
    },
  });
}

export async function askContactless(card: Card) {
  // The action is a toggle: a state of 0 or undefined gives `on` = true and offers activation,
  // while 1 offers deactivation.
  const on = !card.codigoEstadoIndicadorSemContato;
  const agrees = await ask({
    icon: 'credit-card',
    title: on ? 'Ativar pagamento por aproximação?' : 'Desativar pagamento por aproximação?',
    text: on
      ? 'Para pagar, basta aproximar o cartão da máquina.'
      : 'Para pagar, será preciso inserir o cartão e digitar a senha.',
    yes: on ? 'Ativar' : 'Desativar',
    no: 'Agora não',
  });
  if (!agrees) return;
  const send = () => requestContactless({ ...keyOf(card), indicadorSemContato: flag(on) });
  // The card keeps this state as a number, while the request takes a flag. Switching on therefore
  // records 1, which makes the next call offer to switch off.
  const becomes = { codigoEstadoIndicadorSemContato: Number(on) };
  if (await run(() => commandCards({ name: 'contactless', send, card, becomes }))) {
    showToast({ message: `Pagamento por aproximação ${on ? 'ativado' : 'desativado'}.` });
  }
}

export const tellAutomaticDebit = (on: boolean) =>
  inform('Débito automático de fatura', on ? 'Adesão efetuada com sucesso.' : 'Adesão cancelada com sucesso.');

/**
 * Toggles the automatic debit after a confirmation. `tellDone` lets a caller replace the closing
 * message; it runs only when the change was made here, not when the customer is sent to the
 * authorizations page.
 */
export async function askAutomaticDebit(card: Card, navigation: Navigation, tellDone = tellAutomaticDebit) {
  const on = !isYes(card.indicadorDebitoContaCorrente);
  const title = 'Débito automático';
  const text = `O débito automático será ${on ? 'autorizado' : 'desabilitado'} a partir do próximo fechamento da fatura.`;
  if (!(await ask({ title, text, yes: debitAnswer(on), no: 'Cancelar' }))) {
    return inform(title, 'Alteração não efetuada');
  }
  // Only switching on needs the extra permissions, so a card with the newer option leaves for that
  // page with nothing sent yet. Switching the same card off continues below.
  if (on && card.indicadorNovoOpcaoDebitoContaCorrente) return navigation.navigate('AccountDebitAuthorizations', paramsOf(card));
  if (await setAutomaticDebit(card, on)) tellDone(on);
}

/**
 * Both extra permissions are refused unless a caller passes others, which is also what switching
 * off sends.
 */
export const NO_AUTHORIZATIONS = { indicadorDebitoChequeEspecial: false, indicadorDebitoFaturaVencido: false };

/** Returns true once the bank has accepted the change. */
export async function setAutomaticDebit(card: Card, on: boolean, authorizations = NO_AUTHORIZATIONS) {
  // The request wants the account number as a string, whereas `invoiceSetting` below keeps the
  // card's own value.
  const body = { numeroContaCartao: String(card.numeroContaCartao), indicadorDebitoFaturaContaCorrente: on, ...authorizations };
  return run(() =>
    card.indicadorNovoOpcaoDebitoContaCorrente
      ? commandCards({
          name: 'automaticDebit',
          send: () => updateAccountDebitInformationRequestV2(body),
          invoiceSetting: {
            numeroContaCartao: card.numeroContaCartao,
            name: 'indicadorDebitoContaCorrente',
            value: flag(on),
          },
        })
      : changeCard(card, 'automaticDebit', on),
  );
}
