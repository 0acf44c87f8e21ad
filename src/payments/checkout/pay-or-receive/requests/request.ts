/*
 * Helpers for payment requests: how a value is shown, and how a request leaves the app as a link
 * or as an image of its QR code. An open amount travels as 0, so a numeric 0 is also shown as
 * 'Aberto'.
 */
import { KovShare } from '@/core/files';
import { countOf, inReais } from '@/core/text';
import { alertError } from '@/journeys/task/run';
import { shareUrlMessage } from '../../shared/share';
import type { PaymentRequest } from './operations';

export const TITLE = 'Pagar ou receber';

type Valued = Pick<PaymentRequest, 'valor'>;

/** 0 if the payer can choose. */
export const askedValue = ({ valor }: Valued) => (valor === 'Aberto' ? 0 : valor);
export const valueText = (request: Valued) => (askedValue(request) ? inReais(askedValue(request)) : 'Aberto');

export const paymentsLabel = (count = 0) => countOf(count, 'Pagamento');

export function sendRequest(requester: string | undefined, link: string, request: Valued & { nome: string }) {
  const message = shareUrlMessage(requester, request.nome, link, askedValue(request));
  KovShare.shareUrl({ message, title: TITLE }).catch(alertError);
}

export function saveForPrinting({ nome, data }: { nome: string; data: string }, qrCode: string) {
  // A slash would split the name into folders: 'Rifa' with '05/03/2024' becomes
  // 'Rifa_05_03_2024.png'.
  const fileName = `${nome}_${data.replaceAll('/', '_')}.png`;
  KovShare.shareBase64({ base64Content: qrCode, fileName, mimetype: 'image/png' }).catch(alertError);
}
