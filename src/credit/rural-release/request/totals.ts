/*
 * Adds up what the selected recipients request and checks whether an amount still fits. Values are
 * converted to cents before they are added, so 0.1 and 0.2 make exactly 30. Sums build up from the
 * instalment to the enterprise and the loan, while a check goes from problemOf through mostFor to
 * leftIn. Nothing here changes the loan.
 */
import { type Cents, Money, writeMoney } from '@/core/text';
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
  destinationsOf(instalment).filter(({ cenarioDestinacao }) => cenarioDestinacao.selecaoRealizada);

const centsOf = ({ valorDestinacaoCredito }: CreditDestination) => Money.cents(valorDestinacaoCredito);

export const requestedFrom = (instalment: ReleaseInstalment) => Money.sum(selectedIn(instalment).map(centsOf));

export const requestedFor = (enterprise: Pick<FinancedEnterprise, 'subcontratosOperacao'>) =>
  Money.sum(subcontractsOf(enterprise).flatMap(instalmentsOf).map(requestedFrom));

/** For existing requests. Everybody in one gets money. */
export const allRequestedFor = (subcontract: Subcontract) =>
  Money.sum(instalmentsOf(subcontract).flatMap(destinationsOf).map(centsOf));

export const requestedIn = ({ empreendimentosFinanciados }: Pick<EditableOperation, 'empreendimentosFinanciados'>) =>
  Money.sum(empreendimentosFinanciados.map(requestedFor));

/**
 * The sum before any request is deducted. Budgets and the limits of instalments aren't considered.
 */
export const availableIn = ({ empreendimentosFinanciados }: EditableOperation) =>
  Money.sum(empreendimentosFinanciados.map(({ valorDisponivelEmpreendimento }) => Money.cents(valorDisponivelEmpreendimento)));

/** What the selected recipients leave of the instalment, of the enterprise and of its budget. */
export function leftIn(operation: EditableOperation, place: Place): Cents {
  const enterprise = enterpriseAt(operation, place);
  const instalment = instalmentAt(operation, place);
  // Neither limit is in cents yet, so they are compared first and converted afterwards. The budget
  // only counts if the loan shows budget information and the enterprise has a budget.
  const { valorDisponivelEmpreendimento: available, cenarioEmpreendimento: budget } = enterprise;
  const most =
    operation.cenarioOperacao.exibeInformacoesOrcamento && budget
      ? Math.min(available, budget.valorDisponivelAtualOrcamento)
      : available;
  // With 100 cents in the instalment, 30 of them requested, and plenty left for the enterprise,
  // the result is 70. Requests from the enterprise's other instalments only lower the second
  // amount. The result can be negative.
  return Money.min(
    Money.minus(Money.cents(instalment.valorDisponivelParcela), requestedFrom(instalment)),
    Money.minus(Money.cents(most), requestedFor(enterprise)),
  );
}

/** The maximum for a recipient: what the others leave. */
export function mostFor(operation: EditableOperation, place: Place, destination: CreditDestination): Cents {
  // Uses the stored recipient, because leftIn deducted its amount and not that of the edited copy.
  const known = obterDestinacaoCreditoExistente(instalmentAt(operation, place), destination);
  // A selected recipient may reuse its own amount: 70 left and 10 of its own allow 80.
  const own = known?.cenarioDestinacao.selecaoRealizada ? centsOf(known) : 0;
  return Money.max(0, Money.sum([leftIn(operation, place), own]));
}

/**
 * Recipients that aren't selected don't take up a place.
 */
export const isFull = (instalment: ReleaseInstalment) =>
  selectedIn(instalment).length >= instalment.cenarioParcela.quantidadeDestinacoesPermitidas;

/** Returns the reason why this recipient can't get this amount. */
export function problemOf(operation: EditableOperation, place: Place, destination: CreditDestination, cents: Cents) {
  const instalment = instalmentAt(operation, place);
  const { valorMinimoPermitido, quantidadeDestinacoesPermitidas: count } = instalment.cenarioParcela;
  const isSelected = obterDestinacaoCreditoExistente(instalment, destination)?.cenarioDestinacao.selecaoRealizada;
  // A selected recipient already has its place, so its amount can still be changed in a full
  // instalment.
  if (isFull(instalment) && !isSelected)
    return count === 1 ? 'Esta parcela vai para um só destino.' : `Esta parcela pode ir para até ${count} destinos.`;
  // The negated comparison also catches undefined and NaN, which aren't greater than 0.
  if (!(cents > 0)) return 'Informe o valor.';
  const least = Money.cents(valorMinimoPermitido);
  if (cents < least) return `O valor mínimo é ${writeMoney(least)}.`;
  const most = mostFor(operation, place, destination);
  // An amount equal to the minimum or maximum is accepted, and the function then returns
  // undefined.
  if (cents > most) return `O valor máximo é ${writeMoney(most)}.`;
}
