import { toBase64 } from '@/core/text';
import { KovUser } from '@/core/user';
import { ReceiptButtons } from '@/journeys/receipt/ReceiptButtons';
import { ReceiptContent } from '@/journeys/receipt/ReceiptContent';
import { termFiles } from '../operations';
import { PackagePage } from '../PackagePage';

/** A text that the customer can save. For companies, the file is created by their own system. */
export function TermPage({ header, text }: { header: string; text: string }) {
  const file = KovUser.isPJ() ? (type: 'png' | 'pdf') => termFiles[type]({ term: toBase64(text) }) : undefined;
  return (
    <PackagePage header={header} footer={<ReceiptButtons name="termo" receipt={{ text, file }} />}>
      <ReceiptContent text={text} />
    </PackagePage>
  );
}
