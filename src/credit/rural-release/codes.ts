// The release system's own codes.

/** Values of `codigoEtapaExibicaoIndicada`: how far a request has come. */
export const DisplayStep = {
  /** The customer is still choosing who gets the credit. */
  REQUEST_REGISTRY_STEP: 1,
  SIGNATURE: 2,
  WITH_THE_BANK: 3,
  RELEASED: 4,
} as const;

/** Values of `codigoTipoOcorrencia`. */
export const MessageType = {
  SUCCESS_MESSAGE_TYPE: 1,
  ALERT_MESSAGE_TYPE: 2,
  INFO_MESSAGE_TYPE: 3,
  ERROR_MESSAGE_TYPE: 4,
} as const;

/** Values of `codigoResultadoRegra`: what the bank's analysis found. */
export const RuleResult = {
  RULE_NOT_COMPLIED_VALUE: 2,
  RULE_NOT_COMPLIED_WITH_NON_IMPEDITIVE_VALUE: 3,
  RULE_EXECUTION_FAILURE_VALUE: 4,
} as const;

/** Values of `codigoTipoAcao`: what the customer can do about the insurance that covers the debt. */
export const InsuranceAction = {
  RELEASE_INSURANCE_ACTION_VALUE: 1,
  AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE: 2,
  RENEGOTIATION_REQUESTED_ACTION_VALUE: 3,
} as const;

/** Values of `codigoFormaMovimentacao`: how the money gets to a recipient. */
export const MovementForm = {
  CURRENT_ACCOUNT_CREDIT_KOV: 1,
  CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION: 2,
  OTHER_BANK: 3,
} as const;

/** Values of `codigoTipoDestinatario`. */
export const RecipientKind = { BORROWER: 1, SUPPLIER: 2 } as const;

/** The one group of expenses that is taken off what is released. */
export const DEDUCTIBLE_EXPENSES = 'Despesas dedutíveis';

/** Words of the analysis by which a request has gone to the branch. */
export const NOTIFIED_AGENCY_TEXT = 'agência notificada';
