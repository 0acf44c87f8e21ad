/*
 * Ties the statement's screen names to the imports that load them, so a screen's code is only
 * fetched through its own function.
 */
import { screensFor } from '@/core/bundles';

/**
 * Shared by the eight detail names below, which therefore all open the same module.
 */
const releaseDetails = () => import('./detail/ReleaseDetails');

/** The bundle opens with the first one. */
export const statementScreens = screensFor(['account'], {
  // The search screen and the sandbox's menu navigate to this name, so it must change together
  // with them.
  AccountStatementEntry: () => import('./AccountStatementEntry'),
  AccountStatementList: () => import('./tabs/AccountStatementList'),
  AccountStatementAditionalInfo: () => import('./additional-info/AccountStatementAditionalInfo'),
  StatementAdvancedSearch: () => import('./search/StatementAdvancedSearch'),
  SelectDownloadType: () => import('./download/SelectDownloadType'),
  ReleaseDetailsPix: releaseDetails,
  ReleaseDetailsTransferenciaCC: releaseDetails,
  ReleaseDetailsTransferenciaCCPoupanca: releaseDetails,
  ReleaseDetailsBoleto: releaseDetails,
  ReleaseDetailsDoc: releaseDetails,
  ReleaseDetailsTed: releaseDetails,
  ReleaseDetailsOrpag: releaseDetails,
  ReleaseDetailsConvenio: releaseDetails,
});
