/*
 * Defines the menu entries for controlling a card and the short state texts shown beside some of
 * them. Each entry says when it is offered and what it opens: a page name, or a function that
 * passes the card on to an action. The card data entry also refreshes the block state from the
 * bank before its page opens.
 */
import { isNo, isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { abroadState } from '../codes';
import { defineCardOption } from '../options';
import { type Card, editCards, isBlocked, numberOf, setting, withoutSecrets } from '../store';
import { askAutomaticDebit, askContactless, blockCard, releaseCard, unblockCard } from './actions';
import { consultarBloqueioV1 } from './operations';
import { translate } from './texts';

export function abroadText(card: Card) {
  // The state may be missing, in which case the result is falsy and the entry gets no description.
  // Pending has its own text; any other state than `on` reads as inactive.
  const state = abroadState(card.indicadorHabilitacaoExterior);
  if (state === 'pending') return 'Habilitação solicitada';
  return state && translate(`cards.cardInfo.options.abroad.${state === 'on' ? 'active' : 'inactive'}AbroadTitle`);
}

const stateText = (on: unknown) => translate(on ? 'quickAccess.enabled' : 'quickAccess.disabled');

/**
 * Refreshes the block state, which may be some minutes old. The sheet opens even if this fails, since the card's own screen has
 * the switch too.
 */
async function renewBlockState(card: Card) {
  // `as const` keeps the product code as the literal 9, which the request type demands; a plain
  // `number` would not compile.
  const asked = { codigoProduto: 9, numeroPlastico: numberOf(card), codigoCliente: Number(KovUser.mci) } as const;
  const answer = await run(() => consultarBloqueioV1(asked));
  // Without an answer the stored card stays as it was. With one, `withoutSecrets` is applied
  // before the fields are merged into the store.
  if (answer) await editCards(setting(card, withoutSecrets(answer)));
}

/**
 * The order here is the order in which a filtered list comes out.
 */
export const controlOptions = [
  defineCardOption({
    id: 'LIBERAR_CARTAO',
    label: 'Liberar cartão',
    iconName: 'ui-success',
    place: 'quick',
    flag: 'indicadorPendenciaLiberacao',
    event: 'LIBERAR_CARTÃO_NOVO',
    gate: true,
    target: ({ card, navigation }) => releaseCard(card, navigation),
  }),
  defineCardOption({
    id: 'BLOQUEAR_CARTAO',
    label: 'Bloquear',
    iconName: 'ui-lock',
    place: 'quick',
    // An explicit no is required, rather than the absence of a block. If the bank sends no state,
    // neither this entry nor the one to unblock appears.
    visibleWhen: (card) => isNo(card.indicadorBloqueioProvisorio),
    event: 'BLOQUEAR_CARTAO',
    gate: true,
    target: ({ card, navigation }) => blockCard(card, navigation),
  }),
  defineCardOption({
    id: 'DESBLOQUEAR_CARTAO',
    label: 'Desbloquear',
    iconName: 'ui-unlock',
    place: 'quick',
    visibleWhen: isBlocked,
    event: 'DESBLOQUEAR_CARTAO',
    gate: true,
    target: ({ card }) => unblockCard(card),
  }),
  defineCardOption({
    id: 'DADOS_CARTAO',
    label: 'Dados do cartão',
    iconName: 'ui-visible',
    place: 'quick',
    password: true,
    loadFirst: renewBlockState,
    target: 'CardInfo',
  }),
  defineCardOption({
    id: 'USO_EXTERIOR',
    label: 'Uso no exterior',
    description: abroadText,
    iconName: 'travel-globe',
    place: 'card',
    needsWorkingCard: true,
    event: 'HABILITAR_DESABILITAR_NO_EXTERIOR',
    target: 'WorldWideUse',
  }),
  defineCardOption({
    id: 'PAGAMENTO_SEM_CONTATO',
    label: 'Pagamento por aproximação',
    // Works on truthiness, so the numeric states 0 and undefined read "Desativado" and 1 reads
    // "Ativado".
    description: (card) => stateText(card.codigoEstadoIndicadorSemContato),
    iconName: 'contactless',
    place: 'card',
    needsWorkingCard: true,
    target: ({ card }) => askContactless(card),
  }),
  defineCardOption({
    id: 'DEBITO_AUTOMATICO',
    label: 'Débito automático',
    // `isYes` is needed because this field is a text flag: the string "N" is truthy and would
    // otherwise read as enabled.
    description: (card) => stateText(isYes(card.indicadorDebitoContaCorrente)),
    iconName: 'calendar-sync',
    place: 'invoice',
    flag: 'indicadorDebitoAutomatico',
    event: 'ATIVAR_DEBITO_AUTOMATICO',
    target: ({ card, navigation }) => askAutomaticDebit(card, navigation),
  }),
];
