/*
 * Loads each signing screen only when it's needed, under the same conditions as the other rural
 * screens.
 */
import { screensFor } from '@/core/bundles';

export const ruralSigningScreens = screensFor(['person', 'account in reais', 'adult'], {
  ContractSigningScene: () => import('./ContractSigningScene'),
  ProposalStatementScene: () => import('./ProposalStatementScene'),
  SignFinishScene: () => import('./SignFinishScene'),
});
