import { ScrollView } from 'react-native';
import { KovPermissionSettings } from '@/core/shell';
import { Title } from '@/design-system/components/text/Title';
import { KovActivityIndicator } from '../basics/KovActivityIndicator';
import { KovButton } from '../basics/KovButton';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovColors } from '../theme/KovColors';
import type { CameraState } from './camera';

const texts: Partial<Record<CameraState, { title: string; text: string; button: string }>> = {
  refused: {
    title: 'Precisamos da sua câmera',
    text: 'Ela lê o código para você não ter de digitar.',
    button: 'Permitir a câmera',
  },
  blocked: {
    title: 'Precisamos da sua câmera',
    text: 'O uso dela está bloqueado. Você pode liberar nos ajustes do aparelho.',
    button: 'Abrir os ajustes',
  },
  missing: {
    title: 'Não encontramos uma câmera',
    text: 'Confira se outro aplicativo está usando a câmera e tente de novo.',
    button: 'Tentar de novo',
  },
};

interface Props {
  state: CameraState;
  /** Explains why allowing the camera is useful. */
  purpose?: string;
  onRetry(): void;
}

/** Shown instead of the camera, with a way to enable it. */
export function NoCamera({ state, purpose, onRetry }: Props) {
  if (state === 'starting') return <KovActivityIndicator size="large" color={KovColors.White} />;
  const shown = texts[state];
  if (!shown) return null;
  const white = { color: KovColors.White, textAlign: 'center' } as const;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, maxWidth: 420 }}
      contentContainerStyle={{ alignItems: 'center', gap: 12, paddingHorizontal: 24 }}
    >
      <KovIcon name="camera" size={40} customColor={KovColors.White} />
      <Title starts color={KovColors.White} style={white}>
        {shown.title}
      </Title>
      <KovText style={white}>{(state === 'refused' && purpose) || shown.text}</KovText>
      <KovButton
        light
        title={shown.button}
        style={{ marginTop: 12 }}
        onPress={() => (state === 'blocked' ? KovPermissionSettings.openAppSettings() : onRetry())}
      />
    </ScrollView>
  );
}
