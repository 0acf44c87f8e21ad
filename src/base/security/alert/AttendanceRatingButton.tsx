import { KovLinking } from '@/core/files';
import { Button } from '@/design-system/components/press/Button';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** Opens a web page on which the customer can rate the service. */
export function AttendanceRatingButton({ url }: { url: string }) {
  async function rate() {
    const isOpen =
      /^https:\/\//i.test(url) &&
      (await KovLinking.openURL(url).then(
        () => true,
        () => false,
      ));
    if (!isOpen) KovAlert.alert('Erro ao abrir link de avaliação');
  }
  return <Button label="Avaliar o Atendimento" kind="secondary" onPress={rate} />;
}
