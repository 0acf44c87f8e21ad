import { defineFlow } from '@/journeys/flow/flow';
import { accountFields } from '../accounts';
import { APPLICATION_FLUX_TYPE, FLUX_NAVIGATION_PARAM_NAME, type Flux, KEY_SCREENS, SHOW_FANTASY_NAME } from '../constants';
import type { KeyTarget } from '../operations';

/** Data of a new key, except the key itself. */
export interface KeyDraft {
  flux: Flux;
  target: KeyTarget;
  canChooseName?: boolean;
}

/** Default values: the name from the bank's own register. */
export const targetOf = (variation?: number): KeyTarget => ({
  ...accountFields(variation),
  indicadorExibirNomeFantasia: SHOW_FANTASY_NAME.NO,
  codigoTipoOrigemCadastro: 2,
});

const { INCLUDE, PORTABILITY } = APPLICATION_FLUX_TYPE;

/** In parameters from the menu, numbers may be texts. */
export interface KeyParams {
  [FLUX_NAVIGATION_PARAM_NAME]?: Flux | string;
}

export const draftOf = (params: KeyParams): KeyDraft => ({
  flux: Number(params[FLUX_NAVIGATION_PARAM_NAME]) === PORTABILITY ? PORTABILITY : INCLUDE,
  target: targetOf(),
});

export const headingOf = ({ flux }: KeyDraft) => (flux === PORTABILITY ? 'Trazer chave' : 'Cadastrar chave');

/** Ends with the choice of a key. After the password, `nextScreenOf` decides what comes next. */
export const keyFlow = defineFlow<KeyDraft>({
  steps: [
    { name: KEY_SCREENS.DICT_ACCOUNT_SELECTION },
    { name: KEY_SCREENS.DICT_CHOOSE_CLIENT_NAME, applies: ({ canChooseName }) => canChooseName === true },
    { name: KEY_SCREENS.DICT_KEYS_SUGGESTION, applies: ({ flux }) => flux === INCLUDE },
    { name: KEY_SCREENS.DICT_KEY_SELECTION },
  ],
});
