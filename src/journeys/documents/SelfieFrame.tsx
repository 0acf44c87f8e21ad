import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** In Base64. */
  image?: string;
  /** Stands there while there is none. */
  iconName?: string;
  side?: number;
}

/** The round place of a selfie, in the middle of the room that is left. */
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
