/*
 * Reads and changes the nested lists of a loan: enterprises hold subcontracts, these hold
 * instalments, and these hold recipients. A Place has one index for each of the upper three levels
 * and has to be used on the loan it was made for. The readers turn a list that was left out into
 * an empty one. A change returns a new loan that copies the path down to the instalment and shares
 * the rest, so callers have to continue with the returned object.
 */
import type {
  CreditDestination,
  EditableOperation,
  FinancedEnterprise,
  ReleaseInstalment,
  ReleaseRequest,
  Subcontract,
} from '../records';

/** The instalment that the customer is editing, as indexes in the loan's lists. */
export interface Place {
  /**
   * Indexes start at 0 and aren't the numbers stored in the records. Changing recipients keeps the
   * length and order of these three lists, so a place stays valid afterwards.
   */
  enterprise: number;
  subcontract: number;
  instalment: number;
}

// The bank leaves out lists without entries, for example if nothing can be released now.
export const subcontractsOf = ({ subcontratosOperacao = [] }: Pick<FinancedEnterprise, 'subcontratosOperacao'>) =>
  subcontratosOperacao;
export const instalmentsOf = ({ parcelasLiberacao = [] }: Subcontract) => parcelasLiberacao;
export const destinationsOf = ({ destinacoesCredito = [] }: ReleaseInstalment) => destinacoesCredito;

export const destinationsIn = (enterprises: Pick<FinancedEnterprise, 'subcontratosOperacao'>[]) =>
  enterprises.flatMap(subcontractsOf).flatMap(instalmentsOf).flatMap(destinationsOf);

/** Of an existing request. */
export const enterprisesIn = ({ detalhamento }: ReleaseRequest) => detalhamento.empreendimentosFinanciados ?? [];

export const enterpriseAt = ({ empreendimentosFinanciados }: EditableOperation, { enterprise }: Place) =>
  empreendimentosFinanciados[enterprise];

/**
 * Throws if the enterprise or the subcontract doesn't exist, but returns undefined if only the
 * instalment is out of range.
 */
export const instalmentAt = (operation: EditableOperation, place: Place) =>
  instalmentsOf(subcontractsOf(enterpriseAt(operation, place))[place.subcontract])[place.instalment];

export const nameOf = ({ numeroParcelaLiberacao }: ReleaseInstalment) => `${numeroParcelaLiberacao}ª parcela`;

/**
 * An index outside the list changes nothing. The other entries stay the same objects.
 */
const replaced = <T>(list: T[], place: number, change: (each: T) => T) =>
  list.map((each, index) => (index === place ? change(each) : each));

/** Returns the loan with new recipients for one instalment. */
const withDestinations = (
  operation: EditableOperation,
  place: Place,
  destinacoesCredito: CreditDestination[],
): EditableOperation => ({
  ...operation,
  empreendimentosFinanciados: replaced(operation.empreendimentosFinanciados, place.enterprise, (enterprise) => ({
    ...enterprise,
    subcontratosOperacao: replaced(subcontractsOf(enterprise), place.subcontract, (subcontract) => ({
      ...subcontract,
      parcelasLiberacao: replaced(instalmentsOf(subcontract), place.instalment, (instalment) => ({
        ...instalment,
        destinacoesCredito,
      })),
    })),
  })),
});

/** The places of all instalments of an enterprise, in their order. */
export const placesIn = (financed: FinancedEnterprise, enterprise: number): Place[] =>
  subcontractsOf(financed).flatMap((each, subcontract) =>
    instalmentsOf(each).map((_, instalment) => ({ enterprise, subcontract, instalment })),
  );

type Named = Pick<CreditDestination, 'numeroSequencialDestinacaoSolicitacao' | 'codigoControleDestinacaoCredito'>;

/**
 * Both codes have to match. New recipients share the sequence number 0, so only the control code
 * tells them apart.
 */
export const isSame = (one: Named, other: Named) =>
  one.numeroSequencialDestinacaoSolicitacao === other.numeroSequencialDestinacaoSolicitacao &&
  one.codigoControleDestinacaoCredito === other.codigoControleDestinacaoCredito;

export const obterDestinacaoCreditoExistente = (instalment: ReleaseInstalment, destination: Named) =>
  destinationsOf(instalment).find((each) => isSame(each, destination));

/** Replaces an existing recipient, or adds a new one at the end. */
export function incluirDestinacaoCredito(operation: EditableOperation, place: Place, destination: CreditDestination) {
  const destinations = destinationsOf(instalmentAt(operation, place));
  // A known recipient keeps its position. With the codes 1 and 2 in the list, another 2 replaces
  // the second entry, while a 4 becomes the third.
  const isKnown = destinations.some((each) => isSame(each, destination));
  return withDestinations(
    operation,
    place,
    isKnown ? destinations.map((each) => (isSame(each, destination) ? destination : each)) : [...destinations, destination],
  );
}

/**
 * Only the codes are compared, so a copy with an outdated amount still removes its recipient.
 * Without a match, the recipients stay as they are.
 */
export const excluirDestinacaoCredito = (operation: EditableOperation, place: Place, destination: CreditDestination) =>
  withDestinations(
    operation,
    place,
    destinationsOf(instalmentAt(operation, place)).filter((each) => !isSame(each, destination)),
  );
