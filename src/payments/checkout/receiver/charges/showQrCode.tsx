/*
 * Fetches a charge's Pix code and shows it in a bottom sheet, as a picture to scan and with a
 * button that copies the same code as text. If nothing comes back, no sheet opens.
 */
import { Image } from '@/design-system/components/icon/Image';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { copyText } from '@/journeys/task/copyText';
import { run } from '@/journeys/task/run';
import { getChargeQrCode } from './operations';

const SIZE = 208;

/** For a payer who is standing at the counter. */
export async function showQrCode(numeroSolicitacaoPagamento: number) {
  const code = await run(() => getChargeQrCode({ numeroSolicitacaoPagamento }));
  if (!code) return;
  // Uses close before its declaration. That works because a press can't come until the sheet is
  // open and close has its value.
  const copy = () => {
    close();
    copyText(code.urlPix, 'Código copiado.');
  };
  const close = openBottomSheet({
    title: 'QR Code Pix',
    paragraph: 'Quem vai pagar lê o código no aplicativo de qualquer banco.',
    children: (
      <Image
        hideLoading
        accessibilityLabel="QR Code da cobrança"
        source={{ base64: code.imagemQrcodePix }}
        width={SIZE}
        height={SIZE}
        style={{ alignSelf: 'center' }}
      />
    ),
    buttonGroupProps: { children: <Button label="Copiar código" onPress={copy} /> },
  });
}
