/*
 * Loads limits from the bank and arranges them by kind for the screens. A failing request rejects
 * the whole load, so no partial set is returned.
 */
import { byKind } from './limits';
import { type ByKind, type Limits, LimitsPixService } from './operations';

export async function requestAvailablePixLimits(): Promise<Limits> {
  const answer = await LimitsPixService.consultAvailablePixLimits({
    nomeTipoOperacao: 'PIX',
    solicitaAgendado: 'SIM',
    showPessoaCadastrada: 'SIM',
  });
  return answer.limitesDisponiveisPIX;
}

/** Both kinds of limits, loaded one after the other. */
export async function getDataPixLimits() {
  const scheduled = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX-AGENDADO' });
  const immediate = await LimitsPixService.consultPixLimits({ nomeTipoOperacao: 'PIX' });
  // Both answers use the field `limitesPIX`, whichever operation was asked for.
  return { limitsData: immediate.limitesPIX, limitsDataAgendado: scheduled.limitesPIX };
}

/** The limits that the customer can change. */
export async function loadChangeable(): Promise<ByKind<Limits>> {
  const { limitsData, limitsDataAgendado } = await getDataPixLimits();
  // Registered people have no operation of their own to ask for, so their limits are picked from
  // the list of all kinds.
  const { limitesPIXPessoasCadastradas } = byKind(await requestAvailablePixLimits());
  return { limitesPIX: limitsData, limitesPIXAgendado: limitsDataAgendado, limitesPIXPessoasCadastradas };
}
