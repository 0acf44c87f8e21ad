import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type Limits, LimitsPixService } from './operations';

/** Nothing is kept for the next visit: every Pix changes what is left. */
export const useLimitsQuery = <T>(name: string, queryFn: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: ['pix limits', name], queryFn, enabled, gcTime: 0 }, queryClient);

/** Every open screen that shows limits asks again. */
export const limitsChanged = () => void queryClient.invalidateQueries({ queryKey: ['pix limits'] });

export async function requestAvailablePixLimits(): Promise<Limits> {
  const answer = await LimitsPixService.consultAvailablePixLimits({
    nomeTipoOperacao: 'PIX',
    solicitaAgendado: 'SIM',
    showPessoaCadastrada: 'SIM',
  });
  return answer.limitesDisponiveisPIX ?? {};
}

/** The limits of both kinds of Pix. The second question waits for the first one's answer. */
export async function getDataPixLimits() {
  const scheduled = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX-AGENDADO' });
  const immediate = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX' });
  return { limitsData: immediate.limitesPIX, limitsDataAgendado: scheduled.limitesPIX };
}
