import { MovementForm } from '../codes';
import type {
  AllowedRecipientType,
  Beneficiary,
  CreditDestination,
  CreditedAccount,
  EditableOperation,
  FinancedEnterprise,
  ReleaseInstalment,
} from '../records';
import { destinationsIn, destinationsOf } from './place';

/** The type of a recipient. If it is no longer allowed, the recipient's own data are used. */
export function recipientTypeOf(
  enterprise: Pick<FinancedEnterprise, 'tiposDestinatariosPermitidos'>,
  destination: CreditDestination,
): AllowedRecipientType {
  const own = {
    codigoFormaMovimentacaoPermitido: destination.codigoFormaMovimentacao,
    textoDescricaoFormaMovimentacao: destination.textoDescricaoFormaMovimentacao,
  };
  const type = enterprise.tiposDestinatariosPermitidos?.find(
    (each) => each.codigoTipoDestinatarioPermitido === destination.codigoTipoDestinatario,
  );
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

const isLinked = (code: number) => code === MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION;

/** The account linked to the loan is the borrower's. All other recipients are sellers, whom the customer has to enter. */
export const isBorrower = ({ formasMovimentacaoPermitidas }: AllowedRecipientType) =>
  formasMovimentacaoPermitidas.some((form) => isLinked(form.codigoFormaMovimentacaoPermitido));

export type Borrower = Beneficiary & CreditedAccount;

/**
 * The borrower with the account linked to the loan, which the bank only names where it has already entered it as a recipient.
 * Customers can replace it there, so this has to be read before they change anything.
 */
export function borrowerIn({ empreendimentosFinanciados }: EditableOperation): Borrower | undefined {
  const found = destinationsIn(empreendimentosFinanciados).find(({ codigoFormaMovimentacao }) =>
    isLinked(codigoFormaMovimentacao),
  );
  return (
    found && {
      codigoTipoBeneficiarioCredito: found.codigoTipoBeneficiarioCredito,
      numeroIdentificadorBeneficiarioCredito: found.numeroIdentificadorBeneficiarioCredito,
      nomeBeneficiarioCredito: found.nomeBeneficiarioCredito,
      codigoInstituicaoFinanceiraCredito: found.codigoInstituicaoFinanceiraCredito,
      codigoAgenciaCredito: found.codigoAgenciaCredito,
      digitoVerificadorAgenciaCredito: found.digitoVerificadorAgenciaCredito,
      numeroContaCredito: found.numeroContaCredito,
      digitoVerificadorContaCredito: found.digitoVerificadorContaCredito,
    }
  );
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

export function obterNovaDestinacaoCredito(
  instalment: ReleaseInstalment,
  type: AllowedRecipientType,
  known?: Borrower,
): CreditDestination {
  const [form] = type.formasMovimentacaoPermitidas;
  const taken = destinationsOf(instalment).map((each) => each.codigoControleDestinacaoCredito);
  return {
    ...NOBODY,
    ...known,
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
