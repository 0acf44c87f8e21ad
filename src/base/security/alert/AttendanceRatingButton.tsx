import { KovLinking } from '@/core/files';
import { kit } from '@/core/ports';
import { Button } from '@/design-system/components/press/Button';

/** Opens a web page on which the customer can rate the service. */
export function AttendanceRatingButton({ url }: { url: string }) {
  async function rate() {
    const isOpen =
      /^https:\/\//i.test(url) &&
      (await KovLinking.openURL(url).then(
        () => true,
        () => false,
      ));
    if (!isOpen) kit().KovAlert.alert('Erro ao abrir link de avaliação');
  }
  return <Button label="Avaliar o Atendimento" kind="secondary" onPress={rate} />;
}
