/*
 * Requests the code of a card's invoice, puts it on the clipboard and tells the customer how that
 * went.
 */
import { KovClipboard } from '@/core/files';
import { formatTypedLine } from '@/core/text/bill-code';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { Card } from '../../store';
import { requestCardsBillBarcode } from './operations';

const NOT_COPIED = 'Houve um problema ao copiar o código';

/** Copies the bar code number of the next invoice to pay. */
export async function copyTypedLine({ numeroContaCartao }: Card) {
  const line = await run(() => requestCardsBillBarcode({ numeroContaCartao: String(numeroContaCartao) }), { text: NOT_COPIED });
  // An empty line means that the bank answered without a code, which gets its own message.
  // Undefined means that the request failed, for which run has already been given the text.
  if (line === '') KovAlert.alert(NOT_COPIED, 'INFO', 'Talvez não haja fatura a pagar');
  if (!line) return;
  KovClipboard.setString(line);
  const text = `Utilize o código ${formatTypedLine(line)} para pagar sua fatura.\n\nO código foi copiado para a área de transferência.`;
  KovAlert.alert(text, 'SUCCESS', 'Código copiado');
}
