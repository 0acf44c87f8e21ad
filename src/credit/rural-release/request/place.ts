import type { CreditDestination, EditableOperation, FinancedEnterprise, ReleaseInstalment } from '../records';

/** Where in an operation the customer is choosing, by the places in its lists. */
export interface Place {
  enterprise: number;
  subcontract: number;
  instalment: number;
}

export const enterpriseAt = ({ empreendimentosFinanciados }: EditableOperation, { enterprise }: Place) =>
  empreendimentosFinanciados[enterprise];

export const instalmentAt = (operation: EditableOperation, place: Place) =>
  enterpriseAt(operation, place).subcontratosOperacao[place.subcontract].parcelasLiberacao[place.instalment];

export const destinationsOf = ({ destinacoesCredito = [] }: ReleaseInstalment) => destinacoesCredito;

const replaced = <T>(list: T[], place: number, change: (each: T) => T) =>
  list.map((each, index) => (index === place ? change(each) : each));

/** The same operation, where this instalment goes to these. */
const withDestinations = (
  operation: EditableOperation,
  place: Place,
  destinacoesCredito: CreditDestination[],
): EditableOperation => ({
  ...operation,
  empreendimentosFinanciados: replaced(operation.empreendimentosFinanciados, place.enterprise, (enterprise) => ({
    ...enterprise,
    subcontratosOperacao: replaced(enterprise.subcontratosOperacao, place.subcontract, (subcontract) => ({
      ...subcontract,
      parcelasLiberacao: replaced(subcontract.parcelasLiberacao, place.instalment, (instalment) => ({
        ...instalment,
        destinacoesCredito,
      })),
    })),
  })),
});

/** The places of an enterprise's instalments, in their order. */
export const placesIn = ({ subcontratosOperacao }: FinancedEnterprise, enterprise: number): Place[] =>
  subcontratosOperacao.flatMap(({ parcelasLiberacao }, subcontract) =>
    parcelasLiberacao.map((_, instalment) => ({ enterprise, subcontract, instalment })),
  );

type Named = Pick<CreditDestination, 'numeroSequencialDestinacaoSolicitacao' | 'codigoControleDestinacaoCredito'>;

export const isSame = (one: Named, other: Named) =>
  one.numeroSequencialDestinacaoSolicitacao === other.numeroSequencialDestinacaoSolicitacao &&
  one.codigoControleDestinacaoCredito === other.codigoControleDestinacaoCredito;

export const obterDestinacaoCreditoExistente = (instalment: ReleaseInstalment, destination: Named) =>
  destinationsOf(instalment).find((each) => isSame(each, destination));

/** Puts a destination in its own place, or at the end when it is new. */
export function incluirDestinacaoCredito(operation: EditableOperation, place: Place, destination: CreditDestination) {
  const destinations = destinationsOf(instalmentAt(operation, place));
  const isKnown = destinations.some((each) => isSame(each, destination));
  return withDestinations(
    operation,
    place,
    isKnown ? destinations.map((each) => (isSame(each, destination) ? destination : each)) : [...destinations, destination],
  );
}

export const excluirDestinacaoCredito = (operation: EditableOperation, place: Place, destination: CreditDestination) =>
  withDestinations(
    operation,
    place,
    destinationsOf(instalmentAt(operation, place)).filter((each) => !isSame(each, destination)),
  );
