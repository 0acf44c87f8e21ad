/*
 * Maps the route names of the security screens to their modules, grouped by the condition passed
 * to screensFor, and joins the groups into one set that a bundle can spread into its scenes. Each
 * entry is a function around a dynamic import, so a screen's module is loaded when that function
 * is called, not when this map is.
 */
import { joinScreens, screensFor } from '@/core/bundles';

export const securityScreens = joinScreens(
  screensFor(['customer'], {
    SecurityPushAlert: () => import('./alert/SecurityPushAlertScreen'),
    AlertInfo: () => import('./alert/AlertInfoScreen'),
    AlertStatementResult: () => import('./alert/AlertStatementResultScreen'),
    AlertCardResult: () => import('./alert/AlertCardResultScreen'),
    SecurityQuestionCard: () => import('./questions/QuestionCardScreen'),
    SecurityQuestionCardOther: () => import('./questions/QuestionCardOtherScreen'),

    PendingSignatureDetail: () => import('./pending-signature/PendingSignatureDetail'),
    PendencySigned: () => import('./pending-signature/PendencySigned'),
  }),
  screensFor(['account'], {
    KovCodeTutorial: () => import('./kov-code/KovCodeTutorial'),
    KovCodeReader: () => import('./kov-code/KovCodeReader'),
    KovCodeEnabled: () => import('./kov-code/KovCodeEnabled'),
  }),
  screensFor(['account in reais'], {
    AlertTransactionSelection: () => import('./transactions/AlertTransactionSelectionScreen'),
    // The selection screen pushes this route through SCREEN_VALIDATION_TRANSACTION in texts.ts, so
    // both names have to change together.
    TransactionValidationList: () => import('./transactions/TransactionValidationListScreen'),
  }),
  screensFor(['in Brazil'], { BiometrySettingsScreen: () => import('./biometry/BiometrySettingsScreen') }),
);
