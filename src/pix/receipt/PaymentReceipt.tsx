/*
 * Loads the text of a receipt and then draws its files in a chain: the text enables the picture,
 * and the picture enables the PDF. The text is shown as soon as it arrives, whatever becomes of
 * the files. The buttons for sharing appear once the picture exists and the PDF has either arrived
 * or failed. Problems with the files or with sharing are shown above the text.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { track } from '@/core/analytics';
import { customerText } from '@/core/errors';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ReceiptTypeFile } from '@/journeys/receipt/fetchReceiptFile';
import { ReceiptButtons } from '@/journeys/receipt/ReceiptButtons';
import { ReceiptContent } from '@/journeys/receipt/ReceiptContent';
import { type Receipt, receiptFile, withLineBreaks } from '@/journeys/receipt/receipt';
import { paymentReceipt } from './receipts';

interface Parameters {
  /** The payment's end-to-end identifier. */
  receiptCod: string;
  /** "DD/MM/YYYY" */
  date: string;
}

const SHARE_ERROR = 'Não foi possível compartilhar o comprovante. Tente de novo.';

/** The receipt of a charge that was paid by Pix. Its files are there before anybody asks for them. */
export default function PaymentReceipt({ route: { params } }: { route: { params: Parameters } }) {
  const { receiptCod: endToEndId, date } = params;
  const [shareError, setShareError] = useState('');
  const receipt = useQuery(
    {
      queryKey: ['payment receipt', endToEndId],
      // The line breaks are settled here, so the screen and both files work from the same text.
      async queryFn(): Promise<Receipt> {
        const found = await paymentReceipt({ date, endToEndId });
        return { ...found, text: withLineBreaks(found.text) };
      },
    },
    queryClient,
  );
  // The cast relies on `enabled`: the picture waits for the text and the PDF waits for the
  // picture, so the text is there when either query runs. The type is part of the key, which keeps
  // the two files apart in the cache.
  const fileOf = (type: ReceiptTypeFile, enabled: boolean) => ({
    queryKey: ['payment receipt', endToEndId, type],
    queryFn: () => receiptFile(receipt.data as Receipt, type),
    enabled,
  });
  // The picture first: it is what most share.
  const png = useQuery(fileOf(ReceiptTypeFile.PNG, receipt.data !== undefined), queryClient);
  // If the picture fails, this query stays disabled and the PDF isn't requested.
  const pdf = useQuery(fileOf(ReceiptTypeFile.PDF, png.data !== undefined), queryClient);

  const failure = png.error ?? pdf.error;
  // A failure to share takes precedence over a failure to load a file.
  const problem = shareError || (failure && customerText(failure));
  // A disabled query counts as pending, so a failed picture leaves nothing to share. A failed PDF
  // is no longer pending, so the picture can still be shared.
  const shared: Receipt | undefined =
    png.data === undefined || pdf.isPending
      ? undefined
      : { text: receipt.data?.text ?? '', file: async (type) => (type === ReceiptTypeFile.PNG ? png.data : pdf.data) ?? '' };
  return (
    <ScreenContainer
      header={<NavbarHeader title="Comprovante" />}
      footer={
        shared && (
          <ReceiptButtons
            receipt={shared}
            onShared={(type) => track({ category: 'PAYMENT_RECEIPT', action: type.toUpperCase(), name: 'PAYMENT_RECEIPT' })}
            onError={() => setShareError(SHARE_ERROR)}
          />
        )
      }
    >
      {problem && <Message iconName="ui-warning" title={problem} />}
      <Loaded query={receipt}>{({ text }) => <ReceiptContent text={text} />}</Loaded>
    </ScreenContainer>
  );
}
