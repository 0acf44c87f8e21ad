import { KovPermissionSettings } from '@/core/shell';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { cancelRequest } from '../../core/leave';
import type { TaskProps } from '../../core/useTask';

/** Shown if the applicant refuses to share their location. With `cancelProtocol`, they can cancel the request here. */
export default function ErrorScreenCDCNC({ navigation, route }: TaskProps<{ cancelProtocol?: boolean }>) {
  function openSettings() {
    navigation.goBack();
    KovPermissionSettings.openAppSettings();
  }
  return (
    <ResultScreen
      kind="notice"
      iconName="ui-location"
      title="Precisamos da sua localização"
      text="Permita a localização precisa nos ajustes do celular e volte para continuar."
      next={{ label: 'Abrir ajustes', onPress: openSettings }}
      other={
        route.params?.cancelProtocol ? { label: 'Cancelar pedido', onPress: () => void cancelRequest(navigation) } : undefined
      }
      onClose={() => navigation.goBack()}
    />
  );
}
