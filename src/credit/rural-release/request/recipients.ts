import { MovementForm } from '../codes';
import type { AllowedRecipientType, CreditDestination, FinancedEnterprise, ReleaseInstalment } from '../records';
import { destinationsOf } from './place';

/** The type of a recipient. If it is no longer allowed, the recipient's own data are used. */
export function recipientTypeOf(
  { tiposDestinatariosPermitidos: types }: Pick<FinancedEnterprise, 'tiposDestinatariosPermitidos'>,
  destination: CreditDestination,
): AllowedRecipientType {
  const own = {
    codigoFormaMovimentacaoPermitido: destination.codigoFormaMovimentacao,
    textoDescricaoFormaMovimentacao: destination.textoDescricaoFormaMovimentacao,
  };
  const type = types.find((each) => each.codigoTipoDestinatarioPermitido === destination.codigoTipoDestinatario);
  const forms = type?.formasMovimentacaoPermitidas ?? [];
  const isAllowed = forms.some((form) => form.codigoFormaMovimentacaoPermitido === own.codigoFormaMovimentacaoPermitido);
  return {
    codigoTipoDestinatarioPermitido: destination.codigoTipoDestinatario,
    textoDescricaoTipoDestinatario: destination.textoDescricaoTipoDestinatario,
    ...type,
    formasMovimentacaoPermitidas: isAllowed ? forms : [own],
  };
}

/** The account linked to the loan can only be replaced by another account at this bank. */
export const verificarPermissaoAlteracaoContaMutuarioVinculadaOperacao = (
  { cenarioDestinacao, codigoFormaMovimentacao }: CreditDestination,
  { formasMovimentacaoPermitidas }: AllowedRecipientType,
) =>
  cenarioDestinacao.permiteAlteracaoInformacoes &&
  (codigoFormaMovimentacao !== MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION ||
    formasMovimentacaoPermitidas.some(
      (form) => form.codigoFormaMovimentacaoPermitido === MovementForm.CURRENT_ACCOUNT_CREDIT_KOV,
    ));

/** Sets the payment method. If the recipient's type doesn't allow it, nothing changes. */
export function definirFormaMovimentacaoContaMutuario(
  destination: CreditDestination,
  { formasMovimentacaoPermitidas }: AllowedRecipientType,
  code: number,
): CreditDestination {
  const form = formasMovimentacaoPermitidas.find((each) => each.codigoFormaMovimentacaoPermitido === code);
  if (!form) return destination;
  return {
    ...destination,
    codigoFormaMovimentacao: form.codigoFormaMovimentacaoPermitido,
    textoDescricaoFormaMovimentacao: form.textoDescricaoFormaMovimentacao,
  };
}

/** An empty recipient, before the customer has entered the account. */
const NOBODY = {
  codigoTipoBeneficiarioCredito: 0,
  numeroIdentificadorBeneficiarioCredito: '',
  nomeBeneficiarioCredito: '',
  codigoInstituicaoFinanceiraCredito: 0,
  codigoAgenciaCredito: '',
  numeroContaCredito: '',
  digitoVerificadorContaCredito: '',
};

export function obterNovaDestinacaoCredito(instalment: ReleaseInstalment, type: AllowedRecipientType): CreditDestination {
  const [form] = type.formasMovimentacaoPermitidas;
  const taken = destinationsOf(instalment).map(({ codigoControleDestinacaoCredito }) => codigoControleDestinacaoCredito);
  return {
    ...NOBODY,
    ...type.beneficiarioConhecido,
    numeroSequencialDestinacaoSolicitacao: 0,
    codigoControleDestinacaoCredito: Math.max(0, ...taken) + 1,
    valorDestinacaoCredito: 0,
    codigoTipoDestinatario: type.codigoTipoDestinatarioPermitido,
    textoDescricaoTipoDestinatario: type.textoDescricaoTipoDestinatario,
    codigoFormaMovimentacao: form.codigoFormaMovimentacaoPermitido,
    textoDescricaoFormaMovimentacao: form.textoDescricaoFormaMovimentacao,
    nomeIconeExibicao: type.nomeIconeExibicao,
    cenarioDestinacao: {
      selecaoRealizada: false,
      permiteAlteracaoInformacoes: true,
      permiteAlteracaoValor: true,
      permiteExclusao: true,
    },
  };
}
