/** Values of `codigoEtapaExibicaoIndicada`: the progress of a request. */
export const DisplayStep = {
  /** The customer is still choosing the recipients. */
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

/** Values of `codigoResultadoRegra`: the result of the bank's analysis. */
export const RuleResult = {
  RULE_NOT_COMPLIED_VALUE: 2,
  RULE_NOT_COMPLIED_WITH_NON_IMPEDITIVE_VALUE: 3,
  RULE_EXECUTION_FAILURE_VALUE: 4,
} as const;

/** Values of `codigoTipoAcao`: what the customer can do about the loan's insurance. */
export const InsuranceAction = {
  RELEASE_INSURANCE_ACTION_VALUE: 1,
  AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE: 2,
  RENEGOTIATION_REQUESTED_ACTION_VALUE: 3,
} as const;

/** Values of `codigoFormaMovimentacao`: how recipients are paid. */
export const MovementForm = {
  CURRENT_ACCOUNT_CREDIT_KOV: 1,
  CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION: 2,
} as const;

/** The only group of expenses that is deducted from the released money. */
export const DEDUCTIBLE_EXPENSES = 'Despesas dedutíveis';

/** If the analysis contains this text, the branch is handling the request. It has no first letter, because it may begin a sentence. */
export const NOTIFIED_AGENCY_TEXT = 'gência notificada';
