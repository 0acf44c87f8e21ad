import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { ReceiptTypeFile } from '@/journeys/receipt/fetchReceiptFile';
import { ReceiptButtons } from '@/journeys/receipt/ReceiptButtons';
import { ReceiptContent } from '@/journeys/receipt/ReceiptContent';
import { registerCCKEvent, useTrackedView } from '../../shared/tracking';
import { loadFile, loadText, type ReceiptParameters } from './receipt';

const { PDF, PNG } = ReceiptTypeFile;
const NO_FILE = 'Só o arquivo para compartilhar ainda não ficou pronto.';
const ERROR_SHARE_RECEIPT = 'Não foi possível compartilhar o comprovante. Tente de novo.';

/** The text appears as soon as it is available. Its files are loaded afterwards, so that sharing is fast. */
export default function PaymentReceipt({ route }: ScreenProps<ReceiptParameters>) {
  const { params = {} } = route;
  useTrackedView(route);
  const query = useAskedOnce(() => loadText(params));
  const { data: receipt } = query;
  const load = (type: ReceiptTypeFile) => loadFile(params, type, receipt);
  const files = useAskedOnce(async () => ({ [PNG]: await load(PNG), [PDF]: await load(PDF) }), { enabled: Boolean(receipt) });

  const buttons = receipt && (
    <ReceiptButtons
      receipt={{ text: receipt.text, file: async (type) => files.data?.[type] ?? load(type) }}
      onShare={(type) => registerCCKEvent('PAYMENT_RECEIPT', type === PNG ? 'PNG' : 'PDF')}
      failure={ERROR_SHARE_RECEIPT}
    />
  );
  return (
    <ScreenContainer header="Comprovante" footer={buttons}>
      {files.error && <Note>{`${NO_FILE}\n${customerText(files.error)}`}</Note>}
      <Loaded query={query}>{({ text }) => <ReceiptContent text={text} />}</Loaded>
    </ScreenContainer>
  );
}
