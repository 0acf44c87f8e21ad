import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { SimpleItemProps } from '@/ui-kit/row/KovSimpleItem';
import { SecurityAlertUtils, type SecurityPush } from '../SecurityAlertUtils';

/** The suspicious transaction, as it is passed from screen to screen. */
export interface AlertItem {
  title: string;
  subtitle?: string;
  description?: string;
  value?: string;
  /** Code of the next screen's texts. */
  screen?: number;
}

/** Parameters that all screens about an alert pass on. */
export interface AnalysisParams {
  analysisCode: string;
  eventCode: number;
  transactionCode: number;
  deviceCode: string;
  finalNumberCard?: string;
  textTransaction?: string;
  prefixTransaction?: string;
  modality?: string;
  textModality?: string;
  isCard?: boolean;
  isAccount?: boolean;
  isAccess?: boolean;
  /** The previous answers, in order. */
  listOptionSelected?: any[];
  alertItem: AlertItem;
}

/** The content of the message from which the alert was opened. It leaves out what the transaction doesn't have, such as a card. */
export function pushIn(sent: Partial<SecurityPush> = {}): SecurityPush {
  const empty = SecurityAlertUtils.initialPushData();
  return { ...empty, ...sent, alertTransaction: { ...empty.alertTransaction, ...sent.alertTransaction } };
}

/** What the alert is about. If no card or account is named, somebody has logged in. */
function kindOf({ finalCard, account }: SecurityPush['alertTransaction']) {
  if (finalCard) return { isCard: true };
  return account ? { isAccount: true } : { isAccess: true };
}

const alertItemOf = ({ alertTransaction: { type, local, date, time, value } }: SecurityPush): AlertItem => ({
  title: type,
  subtitle: local,
  description: [date, time].filter(Boolean).join(' '),
  value,
});

export function analysisOf(push: SecurityPush): AnalysisParams {
  const { analysiscode, eventCode, transactionCode, deviceCode, prefix, alertTransaction } = push;
  const { finalCard, type, modality } = alertTransaction;
  return {
    analysisCode: analysiscode,
    eventCode,
    transactionCode,
    deviceCode,
    finalNumberCard: finalCard,
    textTransaction: type,
    prefixTransaction: prefix,
    modality,
    textModality: modality,
    ...kindOf(alertTransaction),
    alertItem: alertItemOf(push),
  };
}

/** What the bank moves if the customer recognises the transaction. Undefined if it's a login. */
export function confirmationOf({ alertTransaction: { value, local } }: SecurityPush): Movement | undefined {
  const amount = Money.cents(value);
  return amount ? { does: 'confirm', amount, payee: local } : undefined;
}

/** The first screen shows more details than the later ones. */
export function alertRowOf({ alertTransaction }: SecurityPush): SimpleItemProps {
  const { type, value, local, date, time, modality, finalCard, agency, account } = alertTransaction;
  return {
    title: type,
    value,
    subtitle: local,
    subtitleLineConfig: { rightValue: date },
    description: finalCard ? `Cartão final ${finalCard}` : `Agência ${agency}`,
    descriptionLineConfig: { rightValue: time },
    complement: modality,
    complementLineConfig: { rightValue: finalCard ? '' : account && `Conta ${account}` },
  };
}
