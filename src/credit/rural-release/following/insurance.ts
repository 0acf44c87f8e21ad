import { InsuranceAction as Action } from '../codes';
import type { AllowedInsuranceAction, LenderInsurance } from '../records';

/**
 * One choice answers for the others: whoever gives the insurance up asks for nothing else of it, and whoever doesn't has it
 * adapted to the debt.
 */
function othersAfter(code: number, isOn: boolean): number[] {
  if (code === Action.AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE) return [Action.RENEGOTIATION_REQUESTED_ACTION_VALUE];
  if (code === Action.RELEASE_INSURANCE_ACTION_VALUE && !isOn) return [Action.RENEGOTIATION_REQUESTED_ACTION_VALUE];
  return [];
}

export function alterarAcaoSelecionada(actions: AllowedInsuranceAction[], code: number, isOn: boolean): AllowedInsuranceAction[] {
  const others = othersAfter(code, isOn);
  return actions.map((action) => ({
    ...action,
    acaoSelecionada: action.codigoTipoAcao === code ? isOn : others.includes(action.codigoTipoAcao),
  }));
}

/** The two that the customer can switch. The third follows from them. */
export function definirAcoesSeguroPermitidas({ acoesPermitidas }: Pick<LenderInsurance, 'acoesPermitidas'>) {
  const first = (code: number) => acoesPermitidas.find(({ codigoTipoAcao }) => codigoTipoAcao === code);
  return {
    acaoCancelarSeguro: first(Action.RELEASE_INSURANCE_ACTION_VALUE),
    acaoAdesaoRepactuacaoAutomatica: first(Action.AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE),
  };
}
