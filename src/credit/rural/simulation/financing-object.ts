/*
 * Turns the draft of the simulation into the values the bank expects. Choosing a purpose gives a
 * partial draft that also replaces the enterprise and the guarantee. Once the choices are
 * complete, the draft and a town together give the body of the simulation request.
 */
import { Money } from '@/core/text';
import type { SimulationDraft } from './flow';
import type { City, CreditDestination, SelectedData, SimulationCreditRequest } from './operations';

/** Resets the fields that depend on the purpose of the credit. If only one enterprise is possible, it is selected. */
export function chooseDestination(destination?: CreditDestination): SimulationDraft {
  const enterprises = destination?.empreendimentosFinanciaveis ?? [];
  // The dependent fields are present even when undefined, so spreading this over an older draft
  // clears the earlier choices. With two possible enterprises, for example, neither is selected.
  return {
    selectedCreditDestination: destination,
    selectedFinanciableEnterprise: enterprises.length === 1 ? enterprises[0] : undefined,
    selectedSpecieGuarantee: undefined,
  };
}

/** What the customer has chosen, once nothing is missing. */
function selectedData(draft: SimulationDraft): SelectedData {
  const { selectedCreditDestination, selectedFinanciableEnterprise, selectedSpecieGuarantee } = draft;
  // The cast hides that each code can be undefined, so the choices have to be checked before this
  // is called.
  return {
    codigoDestinacaoCredito: selectedCreditDestination?.codigoDestinacaoCredito,
    codigoItemFinanciavel: selectedFinanciableEnterprise?.codigoItemFinanciavel,
    numeroSequencialEmpreendimento: selectedFinanciableEnterprise?.numeroSequencialEmpreendimento,
    codigoEspecieGarantia: selectedSpecieGuarantee,
  } as SelectedData;
}

/**
 * The draft holds the price in cents and the request needs reais: 70,000,000 cents are sent as
 * 700,000. A missing state or price is sent as 0.
 */
export const simulationRequestOf = (
  draft: SimulationDraft,
  { codigoMunicipioIBGE, codigoMunicipioKov }: Pick<City, 'codigoMunicipioIBGE' | 'codigoMunicipioKov'>,
): SimulationCreditRequest => ({
  ...selectedData(draft),
  codigoEstadoObjeto: draft.codigoEstadoObjeto ?? 0,
  valorItemFinanciavel: Money.reais(draft.itemValue ?? 0),
  codigoMunicipioIBGE,
  codigoMunicipioKov,
});
