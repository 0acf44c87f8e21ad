import { type Cents, Money, writeReais } from '@/core/text';
import type { CreditDestination, EditableOperation, FinancedEnterprise, ReleaseInstalment, Subcontract } from '../records';
import {
  destinationsOf,
  enterpriseAt,
  instalmentAt,
  instalmentsOf,
  obterDestinacaoCreditoExistente,
  type Place,
  subcontractsOf,
} from './place';

// The requested amounts are always calculated from the selected recipients, and never stored. All amounts are in cents.

export const selectedIn = (instalment: ReleaseInstalment) =>
  destinationsOf(instalment).filter(({ cenarioDestinacao }) => cenarioDestinacao?.selecaoRealizada);

const centsOf = ({ valorDestinacaoCredito }: CreditDestination) => Money.cents(valorDestinacaoCredito);

export const requestedFrom = (instalment: ReleaseInstalment) => Money.sum(selectedIn(instalment).map(centsOf));

export const requestedFor = (enterprise: Pick<FinancedEnterprise, 'subcontratosOperacao'>) =>
  Money.sum(subcontractsOf(enterprise).flatMap(instalmentsOf).map(requestedFrom));

/** For existing requests. Whoever is in one gets money, even if the bank doesn't say again that they were selected. */
export const allRequestedFor = (subcontract: Subcontract) =>
  Money.sum(instalmentsOf(subcontract).flatMap(destinationsOf).map(centsOf));

export const requestedIn = ({ empreendimentosFinanciados }: Pick<EditableOperation, 'empreendimentosFinanciados'>) =>
  Money.sum(empreendimentosFinanciados.map(requestedFor));

/** Undefined if the bank hasn't told it for one of the enterprises. */
export function availableIn({ empreendimentosFinanciados }: EditableOperation): Cents | undefined {
  const amounts = empreendimentosFinanciados.map(({ valorDisponivelEmpreendimento: reais }) => Money.cents(reais));
  return amounts.every((cents) => cents !== undefined) ? Money.sum(amounts) : undefined;
}

/**
 * What the selected recipients leave of the instalment, of the enterprise and of its budget. Undefined if the bank has told none of
 * these limits.
 */
export function leftIn(operation: EditableOperation, place: Place): Cents | undefined {
  const enterprise = enterpriseAt(operation, place);
  const instalment = instalmentAt(operation, place);
  const budget = operation.cenarioOperacao?.exibeInformacoesOrcamento
    ? enterprise.cenarioEmpreendimento?.valorDisponivelAtualOrcamento
    : undefined;
  const left = (available: number | undefined, requested: Cents): Cents[] =>
    available === undefined ? [] : [Money.minus(Money.cents(available), requested)];
  const limits = [
    ...left(instalment.valorDisponivelParcela, requestedFrom(instalment)),
    ...left(enterprise.valorDisponivelEmpreendimento, requestedFor(enterprise)),
    ...left(budget, requestedFor(enterprise)),
  ];
  return limits.length > 0 ? Money.min(...limits) : undefined;
}

/** The maximum for a recipient: what the others leave. */
export function mostFor(operation: EditableOperation, place: Place, destination: CreditDestination): Cents | undefined {
  const known = obterDestinacaoCreditoExistente(instalmentAt(operation, place), destination);
  const own = known?.cenarioDestinacao?.selecaoRealizada ? centsOf(known) : 0;
  const left = leftIn(operation, place);
  return left === undefined ? undefined : Money.max(0, Money.sum([left, own]));
}

/** Without a maximum, the bank decides when it gets the request. */
export const isFull = (instalment: ReleaseInstalment) =>
  selectedIn(instalment).length >= (instalment.cenarioParcela?.quantidadeDestinacoesPermitidas ?? Number.POSITIVE_INFINITY);

/** Returns the reason why this recipient can't get this amount. */
export function problemOf(operation: EditableOperation, place: Place, destination: CreditDestination, cents: Cents) {
  const instalment = instalmentAt(operation, place);
  const { valorMinimoPermitido, quantidadeDestinacoesPermitidas: count } = instalment.cenarioParcela ?? {};
  const isSelected = obterDestinacaoCreditoExistente(instalment, destination)?.cenarioDestinacao?.selecaoRealizada;
  if (isFull(instalment) && !isSelected)
    return count === 1 ? 'Esta parcela vai para um só destino.' : `Esta parcela pode ir para até ${count} destinos.`;
  // The bank may not have entered an amount yet.
  if (!(cents > 0)) return 'Informe o valor.';
  const least = Money.cents(valorMinimoPermitido ?? 0);
  if (cents < least) return `O valor mínimo é ${writeReais(least)}.`;
  const most = mostFor(operation, place, destination);
  if (most !== undefined && cents > most) return `O valor máximo é ${writeReais(most)}.`;
}
