import { NotificationCode } from '../address';
import type { BankAddress } from '../operations';

/** Means that not every user may send this company's proof. */
export const RETAIL_COMPANY_CODE = 12;

type Status = 'registered' | 'approved' | 'refused' | 'analysis' | 'pending document';

const STATUSES: Record<string, Status | undefined> = {
  SUCCESS: 'approved',
  ERROR: 'refused',
  INFO: 'analysis',
  WARN: 'pending document',
};
const TEXTS: Partial<Record<Status, string>> = { refused: 'Recusado', analysis: 'Em análise' };

export const getStatusType = ({ notificacaoEntregaDocumento }: BankAddress): Status =>
  STATUSES[notificacaoEntregaDocumento?.tipoNotificacao ?? ''] ?? 'registered';

export const getStatusText = (address: BankAddress) => TEXTS[getStatusType(address)] ?? '';

export const isRefused = (address: BankAddress) => getStatusType(address) === 'refused';

const WITHOUT_PROOF: unknown[] = [NotificationCode.PENDING, NotificationCode.REFUSED, NotificationCode.RESEND];

/** The bank says in two ways that a proof is missing, and one of them is enough. */
export const lacksProof = (address: BankAddress) =>
  isRefused(address) || getStatusType(address) === 'pending document' || WITHOUT_PROOF.includes(address.codigoNotificacao);

/** The address that decides about the status: the last one that was refused or, if there is none, the first one in analysis. */
export const getDocumentStatus = (addresses: BankAddress[], hasPermission: boolean) => ({
  address: addresses.filter(isRefused).pop() ?? addresses.find((each) => getStatusType(each) === 'analysis'),
  allowSendNewDocument:
    hasPermission && addresses.every(({ codigoNotificacao }) => codigoNotificacao !== NotificationCode.ANALYSIS),
});
