import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type Limits, LimitsPixService } from './operations';

/** Never cached, because every payment changes the available part. */
export const useLimitsQuery = <T>(name: string, queryFn: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: ['pix limits', name], queryFn, enabled, gcTime: 0 }, queryClient);

/** Reloads limits on every open screen. */
export const limitsChanged = () => void queryClient.invalidateQueries({ queryKey: ['pix limits'] });

export async function requestAvailablePixLimits(): Promise<Limits> {
  const answer = await LimitsPixService.consultAvailablePixLimits({
    nomeTipoOperacao: 'PIX',
    solicitaAgendado: 'SIM',
    showPessoaCadastrada: 'SIM',
  });
  return answer.limitesDisponiveisPIX ?? {};
}

/** Both kinds of limits, loaded one after the other. */
export async function getDataPixLimits() {
  const scheduled = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX-AGENDADO' });
  const immediate = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX' });
  return { limitsData: immediate.limitesPIX, limitsDataAgendado: scheduled.limitesPIX };
}
