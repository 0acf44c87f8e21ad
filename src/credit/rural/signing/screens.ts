import { screens } from '@/core/bundles';

export const ruralSigningScreens = screens({
  ContractSigningScene: () => import('./ContractSigningScene'),
  ProposalStatementScene: () => import('./ProposalStatementScene'),
  SignFinishScene: () => import('./SignFinishScene'),
});
