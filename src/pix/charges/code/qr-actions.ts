import { inPilot } from '@/core/features';
import { KovFileSystem, KovShare } from '@/core/files';
import { copyText } from '@/journeys/task/copyText';
import { alertError, run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** A charge's code from the bank. Either form may be missing. */
export interface QrCode {
  /** PNG in Base64. */
  imagemQrcode?: string;
  qrcode?: string;
}

export const tellNoCode = () => alertError('Houve um problema ao recuperar os dados do QRCode.');

/** The name is typed by the customer, so it may contain any character. The functions for saving files clean it. */
export const qrFileName = (name: string | undefined, id: string | number, unnamed = 'Pix') => `${name || unnamed}_${id}.png`;

export async function shareQrCode({ imagemQrcode: base64Content }: QrCode, fileName: string) {
  if (!base64Content) return tellNoCode();
  const share = inPilot('PIX_COMPROVANTE') ? KovShare.shareFileBase64Image : KovShare.shareBase64Image;
  await share({ base64Content, fileName, mimetype: 'image/png' }).catch(alertError);
}

export async function saveQrCode({ imagemQrcode: base64Content }: QrCode, fileName: string) {
  if (!base64Content) return tellNoCode();
  const isSaved = await run(() => KovFileSystem.writeBase64ToDocuments({ base64Content, fileName }).then(() => true), {
    text: 'Ocorreu um erro ao tentar salvar o QR Code no dispositivo.',
  });
  if (isSaved) KovAlert.alert('O arquivo foi salvo com sucesso', 'SUCCESS');
}

export function copyQrCode({ qrcode }: QrCode) {
  if (!qrcode) return tellNoCode();
  copyText(qrcode);
}
