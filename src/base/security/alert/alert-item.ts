import type { SimpleItemProps } from '@/ui-kit/row/KovSimpleItem';
import type { SecurityPush } from '../SecurityAlertUtils';

/** The alerted transaction, as it goes from screen to screen. */
export interface AlertItem {
  title: string;
  subtitle?: string;
  description?: string;
  value?: string;
  /** The code of the texts that the next screen shows. */
  screen?: number;
}

/** What the screens about one analysis hand on to each other. */
export interface AnalysisParams {
  analysisCode: string | number;
  eventCode: string | number;
  transactionCode: string | number;
  deviceCode: string;
  finalNumberCard?: string;
  textTransaction?: string;
  prefixTransaction?: string;
  modality?: string;
  textModality?: string;
  isCard?: boolean;
  isAccount?: boolean;
  isAccess?: boolean;
  /** Given so far, in order. */
  listOptionSelected?: any[];
  alertItem?: AlertItem;
}

const kinds: Record<string, Pick<AnalysisParams, 'isCard' | 'isAccount' | 'isAccess'>> = {
  CARTAO: { isCard: true },
  CONTA: { isAccount: true },
  ACESSO: { isAccess: true },
};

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
    ...kinds[prefix],
    alertItem: alertItemOf(push),
  };
}

/** The row of the first screen says more than those of the later ones. */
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
