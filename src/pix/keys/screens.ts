/*
 * Maps the names of the Pix key screens to functions that import them, so the code of a screen is
 * loaded when its function is called and not at startup. The names are what the menu and the
 * navigation refer to, so renaming one here means changing it there too, while a module can move
 * by changing its path.
 */
import { screensFor } from '@/core/bundles';

export const keyScreens = screensFor(['account in reais'], {
  DictKeyManagement: () => import('./list/DictKeyManagement'),
  DictExcludedKeys: () => import('./list/DictExcludedKeys'),
  DictAccountSelection: () => import('./register/DictAccountSelection'),
  DictChooseClientName: () => import('./name/DictChooseClientName'),
  DictKeysSuggestion: () => import('./register/DictKeysSuggestion'),
  DictKeySelection: () => import('./register/DictKeySelection'),
  DictKeySignature: () => import('./register/DictKeySignature'),
  DictCodeValidation: () => import('./register/DictCodeValidation'),
  DictKeyRegisterSuccess: () => import('./register/DictKeyRegisterSuccess'),
  DictKeyDetail: () => import('./detail/DictKeyDetail'),
  DictKeyHistoric: () => import('./detail/DictKeyHistoric'),
  DictChangeKeyAccount: () => import('./detail/DictChangeKeyAccount'),
  DictKeyDeletion: () => import('./detail/DictKeyDeletion'),
  DictParticipationInstitution: () => import('./claims/DictParticipationInstitution'),
  DictClaimConfirmation: () => import('./claims/DictClaimConfirmation'),
  DictKeyStatusNotice: () => import('./claims/DictKeyStatusNotice'),
});
