import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** Base64. */
  image?: string;
  /** Shown while there is no picture. */
  iconName?: string;
  side?: number;
}

/** The round frame for a selfie, centred in the available space. */
export function SelfieFrame({ image, iconName = 'seguranca-facial-biometric', side = 208 }: Props) {
  const styles = useStyles(SelfieStyles);
  return (
    <View style={styles.place}>
      <View style={[styles.round, { width: side, height: side, borderRadius: side / 2 }]}>
        {image ? (
          <Image source={{ base64: image }} width={side} height={side} accessibilityLabel="Sua selfie" />
        ) : (
          <Icon name={iconName} size="display" color={styles.iconColor} />
        )}
      </View>
    </View>
  );
}

const SelfieStyles = createStyles((tokens) => ({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: tokens.SizeSpaceRegular },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  iconColor: tokens.ColorIconHighlight,
}));
