import { View } from 'react-native';
import { followReturns } from '@/core/device';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { useInsets } from '@/design-system/components/screen/insets';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useShellEvent } from '../task/useShellEvent';
import { openLocationSettings } from './mayLocate';

interface Props {
  /** Called when the customer returns from the phone's settings. */
  onReturn(): void;
  onClose(): void;
}

export function LocationRequiredPage({ onReturn, onClose }: Props) {
  const styles = useStyles(LocationStyles);
  const { bottom } = useInsets();
  useShellEvent<void>(followReturns, onReturn);
  return (
    <View style={[styles.page, { paddingBottom: bottom + 16 }]}>
      <View style={styles.icon}>
        <Icon name="ui-location" color={styles.iconColor} />
      </View>
      <Title>Ligue a localização do celular</Title>
      <Paragraph style={styles.text}>Precisamos dela para continuar. Volte ao Kov depois de ligar.</Paragraph>
      <Button label="Abrir ajustes" onPress={() => void openLocationSettings()} />
      <Button label="Agora não" kind="transparent" onPress={onClose} />
    </View>
  );
}

const LocationStyles = createStyles((tokens) => ({
  page: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: tokens.SizeSpaceSmall,
    paddingHorizontal: 16,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  icon: {
    alignSelf: 'flex-start',
    padding: 16,
    marginBottom: 16,
    borderRadius: 16,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  iconColor: tokens.ColorIconHighlight,
  text: { marginBottom: tokens.SizeSpaceSmall },
}));
