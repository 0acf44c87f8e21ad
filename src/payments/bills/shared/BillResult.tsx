import { type ReactNode, useEffect } from 'react';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { KovRNClipboard } from '@/core/shell';
import { goHome } from '@/journeys/flow/goHome';
import { headOf, isForLater, type Movement, movementFacts } from '@/journeys/movement/movement';
import { type Detail, fact } from '@/journeys/pages/Details';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import type { BillReceipt } from './operations';

export interface PendencyParams {
  clientMessage: string;
  pendecyNumber: string;
}

interface Props {
  navigation: Navigation;
  movement: Movement;
  /** In addition to when and how it was paid. */
  details: Detail[];
  receipt: BillReceipt;
  /** Only for companies: the payment waits for another signature. */
  pendency?: PendencyParams;
  isPaymentFromClipboard?: boolean;
  /** Whether closing returns to the journey that asked for the payment. */
  isForOther?: boolean;
  onClose(): void;
  children?: ReactNode;
}

function newsOf(isScheduled: boolean, pendency?: PendencyParams): Result {
  if (pendency) return { kind: 'waiting', title: 'Falta uma assinatura', text: pendency.clientMessage };
  if (!isScheduled) return { title: 'Pagamento realizado' };
  return { title: 'Pagamento agendado', text: 'Deixe saldo na conta no dia do pagamento.' };
}

function payAnother() {
  goHome();
  KovNavigation.navigation?.navigate('Payment');
}

/** The result of paying a bill, with its receipt. */
export function BillResult({ movement, details, receipt, pendency, isPaymentFromClipboard, isForOther, ...screen }: Props) {
  useEffect(() => {
    // Otherwise the home would offer to pay the same bill again.
    if (isPaymentFromClipboard) KovRNClipboard.setString('');
  }, [isPaymentFromClipboard]);
  const isScheduled = isForLater(movement);
  const { text: told, ...news } = newsOf(isScheduled, pendency);
  const { amount, text: payee } = headOf(movement);
  return (
    <ResultScreen
      {...screen}
      {...news}
      amount={amount}
      text={[payee, told].filter(Boolean).join('\n\n')}
      details={[
        ...fact('Número da pendência', pendency?.pendecyNumber),
        ...movementFacts(movement, !isScheduled && !pendency),
        ...details,
        ...fact('Código de barras', movement.bill).map((code) => ({ ...code, isFolded: true })),
      ]}
      next={isForOther ? undefined : { label: 'Pagar outra conta', onPress: payAnother }}
      receipt={
        receipt.comprovante
          ? receiptForResult({ text: receipt.comprovante, token: receipt.tokenPgr }, screen.navigation)
          : undefined
      }
    />
  );
}
