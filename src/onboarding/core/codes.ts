export const ParameterConstants = {
  /** The types of request: for a person, and for a company. */
  ONBOARDING_CODE: 1,
  ONBOARDING_CODE_PJ: 30,

  NUMBER_FEATURE_VERSION: 1,
  FEATURE_CODE_TO_CONFIRM_DATA: 241,
  FEATURE_CODE_TO_DIGITAL_CARD: 242,
  FEATURE_CODE_TO_SKIP_DOCUMENT: 243,
  FEATURE_CODE_TO_OPEN_FINANCE: 244,
  FEATURE_CODE_TO_CREDIT_CARD: 245,

  TYPE_PHONE_IOS_CODE: 3,
  TYPE_PHONE_ANDROID_CODE: 9,

  CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE: 2,
  CLIENT_UPGRADE_ACCOUNT_PRODUCT_CODE: 3,
  CLIENT_CDC_PRODUCT_CODE: 5,
  CLIENT_CDC_4_PRODUCT_CODE: 6,
  CLIENT_CREDIT_CARD_PRODUCT_CODE: 12,
  CREDIT_CARD_PRODUCT_CODE: 12,
  SIMPLARA_ACCOUNTL_PRODUCT_CODE: 19,
  YOUTH_ACCOUNT_PRODUCT_CODE: 36,
};

/** Whoever applies for another product can also open it without a credit card. */
export const comesWithCard = (productCode?: number | string) =>
  [ParameterConstants.CLIENT_CREDIT_CARD_PRODUCT_CODE, ParameterConstants.CLIENT_CDC_PRODUCT_CODE].includes(Number(productCode));

/** `codigoEstadoTarefa` */
export const TASK_STATE = { DONE: 1, RETURNED: 2, CANCELLED: 3, PENDING: 4, UNCONDITIONAL: 11 };
