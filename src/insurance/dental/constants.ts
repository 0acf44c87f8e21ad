export const DENTAL = {
  CLASSIFICATION_PRODUCT_CODE: 4,
  PLAN_CODE: { Essencial: 7101, Absoluto: 7102, Social: 7103, Junior: 7104, Estetica: 7105, Equilibrio: 7106, Orto: 7107 },
  /** Yearly and two-yearly plans are paid in advance. */
  PAYMENT_PERIODS: { MONTHLY: 1, ANNUAL: 12, BIANNUAL: 24 },
  /** "Cold" proposals haven't been signed yet, and can still be changed. */
  CONTRACT_STATE: {
    COLD: 1,
    NOT_PROCESSED: 2,
    PENDING_PAYMENT: 3,
    CANCELLED_WITH_PENDING_PARCEL: 6,
    CONTRACTED_AND_CANCELLED_SAME_DAY: 7,
  },
  /** The payer, the main insured person, and the number after which dependants are counted. */
  BENEFICIARY_CODE: { RESPONSIBLE: 1, HOLDER: 2, DEPENDENT: 3 },
  PARCEL_STATE: { PENDING_KOVPAY: 5 },
  EXTERNAL_PARAMS: { KOVS_CADENZO_DENTAL_GROUP: 'KOVS_CADENZO_DENTAL' },
};

export const DentalConst = {
  /** The value in the customer's registration. */
  MALE_GENDER_INDICATOR: 'M',
  /** The values in the proposal. */
  MALE_GENDER: 1,
  FEMALE_GENDER: 2,
};

export const DENTAL_TAGS = {
  KovSeg_Dental_BTM_Avancar_V2: 'dtava1',
  KovSeg_Dental_BTM_Avancar2_V2: 'dtava2',
  KovSeg_Dental_BTM_AdicionarDependente_V2: 'dtdep1',
  KovSeg_Dental_BTM_DependenteSalvar_V2: 'dtdep2',
  KovSeg_Dental_BTM_EnderecoAvancar_V2: 'dtend1',
  KovSeg_Dental_BTM_CuidadoEssencial_V2: 'dtpla1',
  KovSeg_Dental_BTM_CuidadoAbsoluto_V2: 'dtpla2',
  KovSeg_Dental_BTM_CuidadoSocial_V2: 'dtpla3',
  KovSeg_Dental_BTM_Junior_V2: 'dtpla4',
  KovSeg_Dental_BTM_Estetica_V2: 'dtpla5',
  KovSeg_Dental_BTM_Equilibrio_V2: 'dtpla6',
  KovSeg_Dental_BTM_Orto_V2: 'dtpla7',
};
