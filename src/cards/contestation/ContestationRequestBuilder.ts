/*
 * Turns a purchase and the customer's answers into the body of the dispute request. Both kinds of
 * dispute share one shape, and a fraud is simply the case without texts.
 */
import { cardNumberOf, type Purchase } from '../invoices/model';
import { dayOf } from '../purchases/receipt';
import type { ContestationRequest, Occurrence } from './operations';

/**
 * The group isn't part of a purchase. The caller has to add it, since it comes with the chosen
 * reason.
 */
type ContestedPurchase = Purchase & { grupoContestacao: number };

/**
 * The day with dots between its parts, such as 09.12.2025.
 */
export const getDataTransacaoCobol = (purchase: Purchase) => dayOf(purchase, '.');

/**
 * Both counts are taken from the lists themselves, so they can't disagree. The time becomes a
 * number and loses its leading zeros: 000507 is sent as 507.
 */
export const prepareDisagreementContestationRequest = (
  purchase: ContestedPurchase,
  listaOrdemVerificacao: Occurrence[],
  texts: string[],
): ContestationRequest => ({
  codigoGrupoTransacao: purchase.grupoContestacao,
  codigoAprovacaoTransacao: purchase.codigoAprovacaoTransacao,
  codigoAutorizacaoTransacao: purchase.codigoAprovacaoTransacao,
  codigoModuloProcessador: purchase.codigoModuloProcessador,
  codigoTipoTransacao: purchase.codigoTipoTransacao,
  dataMovimentoContaCartao: getDataTransacaoCobol(purchase),
  numeroHoraTransacao: Number(purchase.horaTransacao),
  numeroPlasticoPortador: cardNumberOf(purchase),
  codigoInstituicaoOcorrencia: 0,
  quantidadeParticularidade: listaOrdemVerificacao.length,
  listaOrdemVerificacao,
  quantidadeDescumprimentoComercial: texts.length,
  textoDescumprimentoComercialOcorrencia: texts,
});

/**
 * The empty list also sets the count of texts to 0.
 */
export const prepareFraudContestationRequest = (purchase: ContestedPurchase, listaOrdemVerificacao: Occurrence[]) =>
  prepareDisagreementContestationRequest(purchase, listaOrdemVerificacao, []);
