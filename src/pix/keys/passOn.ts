/*
 * Passes a key's text on through the clipboard or the share dialog, and reports failures in an
 * alert instead of throwing them to the caller.
 */
import { KovClipboard, KovShare } from '@/core/files';
import { tell } from '@/journeys/asking/ask';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

export function clientCopyKey(text: string) {
  try {
    KovClipboard.setString(text);
  } catch {
    // Returning here keeps the success message from following a failed copy.
    return KovAlert.alert('Falha ao copiar chave Pix.');
  }
  tell({
    title: 'Pronto! Chave Pix copiada com sucesso.',
    text: 'Agora é só colar e enviar para quem vai te pagar.',
  });
}

/**
 * The promise also resolves when sharing fails, so callers can't tell the outcome from it.
 */
export async function shareKey(text: string) {
  const lines = [
    'Oi tudo bem?',
    'Essa é a minha chave Pix no Kov, você pode realizar pagamentos para mim através dela.',
    '',
    'Chave Pix:',
    text,
  ];
  try {
    await KovShare.shareUrl({ message: lines.join('\n') });
  } catch {
    KovAlert.alert('Falha ao compartilhar chave Pix.');
  }
}
