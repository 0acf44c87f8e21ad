import { KovShare } from '@/core/files';
import { KovUser } from '@/core/user';
import { alertError } from '@/journeys/task/run';
import { qrFileName, shareQrCode, tellNoCode } from '../../charges/code/qr-actions';
import { linkTo } from '../link';
import type { CreatedRequest } from './request';

export const fileNameOf = ({ textoSolicitacao, serviceResponse }: CreatedRequest) =>
  qrFileName(textoSolicitacao, serviceResponse.idSolicitacao);

/** Shares a message with a link. If the bank provides no page for it, shares the QR code as a picture. */
export async function shareRequest(request: CreatedRequest) {
  const { serviceResponse, description } = request;
  if (!serviceResponse.qrcode) return tellNoCode();
  const link = linkTo(serviceResponse.qrcode);
  if (!link) return shareQrCode(serviceResponse, fileNameOf(request));
  const purpose = description ? ` para comprar o ${description}` : '';
  const message = `Kov: ${KovUser.currentClient?.nickname || 'Seu dependente'} pediu dinheiro${purpose}.\n\nLink da cobrança:\n${link}`;
  await KovShare.shareUrl({ message }).catch(alertError);
}
