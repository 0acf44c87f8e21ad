import type { CreditDestination, EditableOperation, FinancedEnterprise, ReleaseInstalment } from '../records';
import { destinationsOf, instalmentsOf, subcontractsOf } from './place';

/** The bank has entered some recipients that can only be selected. */
export const mayChange = ({ cenarioDestinacao: scenario }: CreditDestination) =>
  scenario.permiteAlteracaoInformacoes || scenario.permiteAlteracaoValor || scenario.permiteExclusao;

/** The instalment can only go to this one recipient, so it is always part of the request. */
export function isOnlyWay(instalment: ReleaseInstalment): boolean {
  const destinations = destinationsOf(instalment);
  return (
    instalment.cenarioParcela.quantidadeDestinacoesPermitidas === 1 && destinations.length === 1 && !mayChange(destinations[0])
  );
}

const prepareInstalment = (instalment: ReleaseInstalment): ReleaseInstalment => ({
  ...instalment,
  destinacoesCredito: destinationsOf(instalment).map((destination) => ({
    ...destination,
    anotarCredito: destination.cenarioDestinacao.permiteAnotacaoCredito,
    cenarioDestinacao: {
      ...destination.cenarioDestinacao,
      selecaoRealizada: destination.cenarioDestinacao.selecaoRealizada || isOnlyWay(instalment),
    },
  })),
});

export const formatarEmpreendimentoFinanciado = (enterprise: FinancedEnterprise): FinancedEnterprise => ({
  ...enterprise,
  subcontratosOperacao: subcontractsOf(enterprise).map((subcontract) => ({
    ...subcontract,
    parcelasLiberacao: instalmentsOf(subcontract).map(prepareInstalment),
  })),
});

/** Prepares a loan from the bank for editing. */
export const prepareOperation = (operation: EditableOperation): EditableOperation => ({
  ...operation,
  empreendimentosFinanciados: operation.empreendimentosFinanciados.map(formatarEmpreendimentoFinanciado),
});
