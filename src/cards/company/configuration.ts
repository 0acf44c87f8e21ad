import type { Navigation } from '@/core/navigation';
import { answerAtHand } from '@/core/query';
import { Money } from '@/core/text';
import { CardGroup } from '../codes';
import type { Card } from '../store';
import { type CardConfiguration, CompanyCardLimitService, type InvoiceSettings, type LimitRequestKey } from './operations';

export const limitOf = (card: CardConfiguration) => Money.cents(card.valorLimiteContaCartao);

export const sharingInvoice = (cards: CardConfiguration[]) => cards.filter((card) => !card.indicadorUnidadeFaturaIndividual);

export const isInsurable = (card: InvoiceSettings) => card.indicadorContratacaoSeguroCartao !== undefined;

/** The common settings, for this card. */
export const withSettings = (card: CardConfiguration, settings?: InvoiceSettings): CardConfiguration => ({
  ...card,
  ...settings,
  indicadorContratacaoSeguroCartao: isInsurable(card) ? (settings ?? card).indicadorContratacaoSeguroCartao : undefined,
});

export const settingsOf = (card: InvoiceSettings): InvoiceSettings => ({
  diaVencimentoFatura: card.diaVencimentoFatura,
  indicadorContratacaoSeguroCartao: card.indicadorContratacaoSeguroCartao,
  indicadorDebitoFaturaContaCorrente: card.indicadorDebitoFaturaContaCorrente,
  indicadorDebitoChequeEspecial: card.indicadorDebitoChequeEspecial,
  indicadorDebitoFaturaVencido: card.indicadorDebitoFaturaVencido,
});

/** Only for display, because the cards of other holders aren't among the customer's own cards. */
export const faceOf = (card: CardConfiguration): Card => ({
  id: String(card.numeroContaCartao),
  cardType: CardGroup.MAIN,
  name: card.nomeModalidade,
  numeroContaCartao: card.numeroContaCartao,
  codigoModalidadeCartao: card.codigoModalidadeCartao,
  quatroUltimosDigitosCartao: card.quatroUltimosDigitosCartao,
  nomePersonalizadoPortador: card.nomePersonalizadoPortador,
  siglaMarca: card.siglaMarca,
});

/** The cards of all holders, because they can share the company's invoice. */
export async function loadCompanyCards(request: LimitRequestKey): Promise<CardConfiguration[]> {
  const { listaPortadores = [] } = await answerAtHand(CompanyCardLimitService.listCardHolders);
  const answers = await Promise.all(
    listaPortadores.map(({ codigoClientePortadorCartao }) =>
      answerAtHand(CompanyCardLimitService.showCardHolders, { ...request, codigoClientePortadorCartao }),
    ),
  );
  return answers.flatMap(({ listaCartoes }) => listaCartoes);
}

/** Can safely be sent twice: it only changes the request, which takes effect once it is confirmed and signed. */
export async function saveConfiguration(card: CardConfiguration, request: LimitRequestKey): Promise<true> {
  await CompanyCardLimitService.changeAccountCardAsync({
    ...card,
    ...request,
    valorLimitePortador: Money.reais(limitOf(card)),
  });
  return true;
}

export async function openConfirmation(params: LimitRequestKey, navigation: Navigation) {
  const { confirmar } = await CompanyCardLimitService.requestCardConfirm(params);
  navigation.navigate('ConfirmCardPJ', { params, confirmar });
}
