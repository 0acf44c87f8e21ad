/*
 * Loads what the simulation steps show: the possible instalments, the priced loan, its repayments
 * and its guarantees. The simulation is two requests in a row, and the numbers it yields are what
 * the repayments and the guarantees are then asked for with. Until those numbers exist, the hooks
 * that depend on them send nothing.
 */
import { withDots } from '@/core/date';
import { KovError } from '@/core/errors';
import { useAnswer, useAskedOnce } from '@/core/query';
import { countOf, Money } from '@/core/text';
import { chosenFigures, conditionOf, type Draft, loanOf, scheduleOf } from '../draft';
import { guaranteesToAnalyse } from '../guarantees';
import {
  analyzeGuarantees,
  getQuantityParcels,
  getRepositionSystem,
  getResumeGuarantees,
  type Simulation,
  simulateContracting,
} from '../operations';

/**
 * Both ends are included: 1 and 18 give 18 options. If most is below least, the list is empty.
 */
export const instalmentOptions = (least: number, most: number) =>
  Array.from({ length: most - least + 1 }, (_, more) => least + more).map((count) => ({
    id: String(count),
    label: countOf(count, 'parcela'),
  }));

/** The possible number of instalments depends on the date of the first one. */
export function useInstalmentOptions({ offer, selectedDate }: Draft) {
  const { codigoPeriodicidade, numeroSequencialReposicao, timestampEnquadramentoRegraCondicao } = conditionOf(offer);
  const load = async () => {
    const range = await getQuantityParcels({
      codigoPeriodicidade,
      codigoRegraCondicaoNegocial: offer.businessCondition.codigoRegraCondicaoNegocial,
      dataPrimeiroParcelaReposicao: withDots(selectedDate),
      numeroSequencialReposicao,
      dadosRequisicaoCalcular: { timestampEnquadramentoRegraCondicao },
    });
    const options = instalmentOptions(range.quantidadeParcelaMinimo, range.quantidadeParcelaMaximo);
    if (options.length === 0) throw new KovError('Não há prazos para esta data. Escolha outra.', { nothingDone: true });
    return options;
  };
  return useAskedOnce(load, { of: selectedDate });
}

const IOF_EXPENSES = [34, 35];

/**
 * A missing list counts as empty, and expenses with other codes are left out.
 */
export const iofOf = ({ listaDespesa = [] }: Pick<Simulation, 'listaDespesa'>) =>
  Money.sum(
    listaDespesa
      .filter(({ codigoTipoDespesa }) => IOF_EXPENSES.includes(codigoTipoDespesa))
      .map(({ valorDespesa }) => Money.cents(valorDespesa)),
  );

export function useSimulation(draft: Draft) {
  const { offer, amount, guaranteesOptionsSelected } = draft;
  const analysis = {
    ...scheduleOf(draft),
    valorSimulacaoCredito: Money.reais(amount),
    listaGarantiaAnalisar: guaranteesToAnalyse(amount, guaranteesOptionsSelected),
  };
  // Differs from the amount once the customer has accepted a lower offer, while the analysis keeps
  // what was first asked for.
  const valorPretendido = Money.reais(loanOf(draft));
  const load = async () => {
    // Has to finish first, because the simulation refers to the guarantees by this number.
    const { numeroSimulacaoGarantiaAnalisado: guaranteeSequencialNumber } = await analyzeGuarantees(analysis);
    const simulated = await simulateContracting({
      ...scheduleOf(draft),
      codigoSistemaReposicao: conditionOf(offer).codigoSistemaReposicao,
      codigoTipoTaxa: offer.businessCondition.listaTipoTaxa[0].codigoTipoTaxa,
      valorPretendido,
      numeroSequencialSimulacaoGarantia: guaranteeSequencialNumber,
    });
    // The bank's fields come last and win where both have one. The chosen figures fill in what it
    // doesn't repeat.
    return { guaranteeSequencialNumber, simulationResponse: { ...chosenFigures(draft), ...simulated } };
  };
  // valorPretendido belongs to the key because accepting a lower offer changes it, but nothing in
  // the analysis.
  return useAskedOnce(load, { of: { ...analysis, valorPretendido } });
}

/**
 * The default 0 keeps the request disabled, so the hook can be called before there is a
 * simulation.
 */
export const useRepayments = (simulateCode = 0) =>
  useAnswer(getRepositionSystem, { numeroSimulacaoCredito: simulateCode }, { enabled: simulateCode > 0 });

/** Simulations without guarantees have no guarantee number. */
const loadGuarantees = async (numeroSimulacaoGarantia: number) =>
  numeroSimulacaoGarantia > 0 ? getResumeGuarantees({ numeroSimulacaoGarantia }) : [];
export const useGuarantees = (number = 0) => useAnswer(loadGuarantees, number);
