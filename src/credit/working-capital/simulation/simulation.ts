import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { countOf, Money } from '@/core/text';
import { formatDateToBD, toReais } from '../../shared/format';
import { conditionOf, type Draft, scheduleOf } from '../draft';
import { guaranteesToAnalyse } from '../guarantees';
import {
  analyzeGuarantees,
  getQuantityParcels,
  getRepositionSystem,
  getResumeGuarantees,
  type Simulation,
  simulateContracting,
} from '../operations';

/** The answer stays the same as long as a screen shows it, so that later screens use the same figures. */
export const useAnswer = <T>(key: unknown[], queryFn: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: ['working capital', ...key], queryFn, enabled, staleTime: Infinity, gcTime: 0 }, queryClient);

export const instalmentOptions = (least: number, most: number) =>
  Array.from({ length: most - least + 1 }, (_, more) => least + more).map((count) => ({
    id: String(count),
    label: countOf(count, 'parcela'),
  }));

/** The possible number of instalments depends on the date of the first one. */
export function useInstalmentOptions({ offer, selectedDate }: Draft) {
  const { codigoPeriodicidade, numeroSequencialReposicao, timestampEnquadramentoRegraCondicao } = conditionOf(offer);
  return useAnswer(['counts', selectedDate], async () => {
    const range = await getQuantityParcels({
      codigoPeriodicidade,
      codigoRegraCondicaoNegocial: offer.businessCondition.codigoRegraCondicaoNegocial,
      dataPrimeiroParcelaReposicao: formatDateToBD(selectedDate),
      numeroSequencialReposicao,
      dadosRequisicaoCalcular: { timestampEnquadramentoRegraCondicao },
    });
    const options = instalmentOptions(range.quantidadeParcelaMinimo, range.quantidadeParcelaMaximo);
    if (options.length === 0) throw new KovError('Não há prazos para esta data. Escolha outra.');
    return options;
  });
}

const IOF_EXPENSES = [34, 35];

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
    valorSimulacaoCredito: toReais(amount),
    listaGarantiaAnalisar: guaranteesToAnalyse(amount, guaranteesOptionsSelected),
  };
  return useAnswer(['simulation', analysis], async () => {
    const { numeroSimulacaoGarantiaAnalisado: guaranteeSequencialNumber } = await analyzeGuarantees(analysis);
    const simulationResponse = await simulateContracting({
      ...scheduleOf(draft),
      codigoSistemaReposicao: conditionOf(offer).codigoSistemaReposicao,
      codigoTipoTaxa: offer.businessCondition.listaTipoTaxa[0].codigoTipoTaxa,
      valorPretendido: toReais(amount),
      numeroSequencialSimulacaoGarantia: guaranteeSequencialNumber,
    });
    return { guaranteeSequencialNumber, simulationResponse };
  });
}

export const useRepayments = (simulateCode = 0) =>
  useAnswer(['repayments', simulateCode], () => getRepositionSystem({ numeroSimulacaoCredito: simulateCode }), simulateCode > 0);

/** Simulations without guarantees have no guarantee number. */
export const useGuarantees = (numeroSimulacaoGarantia = 0) =>
  useAnswer(['guarantees', numeroSimulacaoGarantia], async () =>
    numeroSimulacaoGarantia > 0 ? getResumeGuarantees({ numeroSimulacaoGarantia }) : [],
  );
