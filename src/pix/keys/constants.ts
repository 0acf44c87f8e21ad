/** The routes of the key screens. */
export const KEY_SCREENS = {
  DICT_KEY_MANAGEMENT: 'DictKeyManagement',
  DICT_EXCLUDED_KEYS: 'DictExcludedKeys',
  DICT_ACCOUNT_SELECTION: 'DictAccountSelection',
  DICT_CHOOSE_CLIENT_NAME: 'DictChooseClientName',
  DICT_KEYS_SUGGESTION: 'DictKeysSuggestion',
  DICT_KEY_SELECTION: 'DictKeySelection',
  DICT_KEY_SIGNATURE: 'DictKeySignature',
  DICT_CODE_VALIDATION: 'DictCodeValidation',
  DICT_KEY_REGISTER_SUCCESS: 'DictKeyRegisterSuccess',
  DICT_KEY_DETAIL: 'DictKeyDetail',
  DICT_KEY_HISTORIC_KEY: 'DictKeyHistoric',
  DICT_CHANGE_KEY_ACCOUNT: 'DictChangeKeyAccount',
  DICT_KEY_DELETION: 'DictKeyDeletion',
  DICT_PARTICIPATION_INSTITUTION: 'DictParticipationInstitution',
  DICT_CLAIM_CONFIRMATION: 'DictClaimConfirmation',
  DICT_KEY_DETAIL_NOTIFICATION: 'DictKeyStatusNotice',
} as const;

/** The screen to which the key screens return at the end. */
export const GO_BACK_DEFAULT_PATH = KEY_SCREENS.DICT_KEY_MANAGEMENT;

/** A key is either new or comes from another institution. Sent as `codigoTipoInclusao`. */
export const APPLICATION_FLUX_TYPE = { INCLUDE: 1, PORTABILITY: 2 } as const;
export type Flux = (typeof APPLICATION_FLUX_TYPE)[keyof typeof APPLICATION_FLUX_TYPE];

/** Name of the route parameter with the type of registration. */
export const FLUX_NAVIGATION_PARAM_NAME = 'fluxNavigation';

export const APPLICATION_CONTEXT = {
  /** This application's code at the bank. */
  APPLICATION_INITIAL: 'QEL',
  /** The types of accounts for keys. */
  ACCOUNT_DATA: {
    ACCOUNT: { NAME: 'Conta corrente', ICON: 'fin-bank-account' },
    SAVING_ACCOUNT: { NAME: 'Poupança', ICON: 'coins' },
    SAVREL_ACCOUNT: { NAME: 'Poupança Savrel', ICON: 'coins' },
  },
};

export const GENERAL_TEXTS = {
  AGENCY_PREFIX_LABEL: 'Agência',
  ACCOUNT_PREFIX_LABEL: 'Conta',
  SAVING_ACCOUNT_PREFIX_LABEL: 'Poupança',
  VARIATION_PREFIX_LABEL: 'Variação',
};

/** Whether payers see a company's trade name. */
export const SHOW_FANTASY_NAME = { YES: 'S', NO: 'N' } as const;
