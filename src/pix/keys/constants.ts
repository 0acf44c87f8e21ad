/** The routes of the key screens. */
export const SCREEN_NAMES = {
  DICT_KEY_MANAGEMENT: 'DictKeyManagement',
  DICT_ACCOUNT_SELECTION: 'DictAccountSelection',
} as const;

/** Where the key screens go back to when something is done. */
export const GO_BACK_DEFAULT_PATH = SCREEN_NAMES.DICT_KEY_MANAGEMENT;

/** A key is new, or is brought here from another institution. The directory gets it as `codigoTipoInclusao`. */
export const APPLICATION_FLUX_TYPE = { INCLUDE: 1, PORTABILITY: 2 } as const;
export type Flux = (typeof APPLICATION_FLUX_TYPE)[keyof typeof APPLICATION_FLUX_TYPE];

/** The route parameter that tells a key screen its flux. */
export const FLUX_NAVIGATION_PARAM_NAME = 'fluxNavigation';

/** This application, in the bank's list of systems. */
export const APPLICATION_INITIAL = 'QEL';
