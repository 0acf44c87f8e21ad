import { type ReactNode, useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovRNClipboard } from '@/core/shell';
import type { Cents } from '@/core/text';
import { writeReais } from '@/journeys/amounts/amounts';
import { type Detail, fact } from '@/journeys/pages/Details';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import type { BillReceipt } from './operations';

export interface Pendency {
  clientMessage: string;
  pendecyNumber: string;
}

interface Props {
  navigation: Navigation;
  amount: Cents;
  details: Detail[];
  receipt: BillReceipt;
  /** Only for companies: the payment waits for another signature. */
  pendency?: Pendency;
  isPaymentFromClipboard?: boolean;
  onClose(): void;
  children?: ReactNode;
}

function newsOf({ indicadorAgendamento }: BillReceipt, pendency?: Pendency): Result {
  if (pendency) return { kind: 'waiting', title: 'Falta uma assinatura', text: pendency.clientMessage };
  if (indicadorAgendamento !== 'S') return { title: 'Pagamento realizado' };
  return { title: 'Pagamento agendado', text: 'Deixe saldo na conta no dia do pagamento.' };
}

/** The result of paying a bill, with its receipt. */
export function BillResult({ amount, details, receipt, pendency, isPaymentFromClipboard, ...screen }: Props) {
  useEffect(() => {
    // Otherwise the home would offer to pay the same bill again.
    if (isPaymentFromClipboard) KovRNClipboard.setString('');
  }, [isPaymentFromClipboard]);
  const showReceipt = () => void openReceipt({ text: receipt.comprovante, token: receipt.tokenPgr }, screen.navigation);
  return (
    <ResultScreen
      {...screen}
      {...newsOf(receipt, pendency)}
      amount={writeReais(amount)}
      details={[...fact('Número da pendência', pendency?.pendecyNumber), ...details]}
      next={receipt.comprovante ? { label: 'Ver comprovante', onPress: showReceipt } : undefined}
      other={{ label: 'Concluir', onPress: screen.onClose }}
    />
  );
}
