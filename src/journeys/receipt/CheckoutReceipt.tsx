import { useState } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { openedReceipts } from './openReceipt';
import { ReceiptButtons } from './ReceiptButtons';
import { ReceiptContent } from './ReceiptContent';
import { type Receipt, withLineBreaks } from './receipt';

interface Parameters {
  /** Of a receipt that `openReceipt` has shown. */
  opened?: string;
  /** Whoever opens the screen by its name brings the text, and the token of the file where there is one. */
  receipt?: string;
  comprovante?: string;
  token?: string;
  canShare?: boolean;
}

const receiptOf = ({ opened = '', receipt, comprovante = '', token, canShare = false }: Parameters): Receipt =>
  openedReceipts.getState()[opened] ?? { text: withLineBreaks(receipt ?? comprovante), token, canShare };

/** Shows a receipt of whatever kind. */
export default function CheckoutReceipt({ route }: { route: { params?: Parameters } }) {
  const [receipt] = useState(() => receiptOf(route.params ?? {}));
  return (
    <ScreenContainer
      header={<NavbarHeader title="Comprovante" />}
      footer={receipt.canShare !== false && <ReceiptButtons receipt={receipt} />}
    >
      <ReceiptContent text={receipt.text} />
    </ScreenContainer>
  );
}
