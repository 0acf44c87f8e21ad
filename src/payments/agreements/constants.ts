export const MODULE_NAME = 'CompanyAgreements';
export const NEXT = 'Continuar';
export const YES = 'S';

export const getYesNoFromBoolean = (flag: boolean) => (flag ? YES : 'N');

export const ANOTHER_HAS_TO_SIGN = 'Ele precisa da assinatura de outro representante da empresa, com a própria chave.';

/** States of a proposal. */
export const IN_PREPARATION = 1;
export const PENDING_SECOND_SIGNATURE = 3;

/** States of a product. */
export const AVAILABLE_CODE = 1;
export const ACQUIRING_CODE = 2;
export const CONTRACTED_CODE = 3;

/** Steps of the journey that are reported to the bank. */
export const BIC_SCREEN_TYPE = { SELECT_PRODUCT: 1, CUSTOMIZE_PRODUCT: 2, CUSTOMIZE_BILLING: 3, READ_TERMS: 4, SIGNED: 5 };
