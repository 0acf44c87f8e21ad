import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { openedReceipts } from './openReceipt';
import { ReceiptButtons } from './ReceiptButtons';
import { ReceiptContent } from './ReceiptContent';
import { type Receipt, withLineBreaks } from './receipt';

interface Parameters {
  /** Id of a receipt that was opened with `openReceipt`. */
  opened?: string;
  /** For callers that open the screen by its name: the receipt's text and, if it can be shared as a file, its token. */
  receipt?: string;
  comprovante?: string;
  token?: string;
  canShare?: boolean;
}

const receiptOf = ({ opened = '', receipt, comprovante = '', token, canShare = false }: Parameters): Receipt =>
  openedReceipts.getState()[opened] ?? { text: withLineBreaks(receipt ?? comprovante), token, canShare };

/** Shows any kind of receipt. */
export default function CheckoutReceipt({ route }: ScreenProps<Parameters>) {
  const [receipt] = useState(() => receiptOf(route.params));
  return (
    <ScreenContainer header="Comprovante" footer={receipt.canShare !== false && <ReceiptButtons receipt={receipt} />}>
      <ReceiptContent text={receipt.text} />
    </ScreenContainer>
  );
}
