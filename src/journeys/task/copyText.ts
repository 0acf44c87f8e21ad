/*
 * Puts a text on the clipboard and confirms it with a toast.
 */
import { KovClipboard } from '@/core/files';
import { showToast } from '@/design-system/components/overlay/showToast';

export function copyText(text: string, message = 'Código copiado') {
  KovClipboard.setString(text);
  showToast({ message });
}
