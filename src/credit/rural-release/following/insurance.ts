import { InsuranceAction as Action } from '../codes';
import type { AllowedInsuranceAction, LenderInsurance } from '../records';

/**
 * The other actions that follow from a choice. Customers who cancel the insurance can't choose anything else for it. Otherwise it
 * is adapted to the debt.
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

/** The two actions that the customer can switch on and off. The third is set automatically. */
export function definirAcoesSeguroPermitidas({ acoesPermitidas = [] }: Pick<LenderInsurance, 'acoesPermitidas'>) {
  const first = (code: number) => acoesPermitidas.find(({ codigoTipoAcao }) => codigoTipoAcao === code);
  return {
    acaoCancelarSeguro: first(Action.RELEASE_INSURANCE_ACTION_VALUE),
    acaoAdesaoRepactuacaoAutomatica: first(Action.AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE),
  };
}
