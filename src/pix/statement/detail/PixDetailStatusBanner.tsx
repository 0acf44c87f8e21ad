/*
 * Shows a title, an optional subtitle and an icon, coloured by whether the result is still open.
 * `type` is also the name of the background style, so a new value needs a style of the same name
 * below. The live region lets Android's screen reader announce a changed notice without
 * interrupting speech.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  subtitle?: string;
  /** "processing" means that the result isn't final. */
  type?: 'processing' | 'custom';
}

/** A notice at the top of the details if there is something unusual about the payment. */
export function PixDetailStatusBanner({ title, subtitle, type = 'custom' }: Props) {
  const styles = useStyles(BannerStyles);
  // Only "processing" gets the waiting look; without a `type`, the notice looks critical.
  const isProcessing = type === 'processing';
  return (
    <View accessibilityLiveRegion="polite" style={[styles.banner, styles[type]]}>
      <Icon
        name={isProcessing ? 'synchronize-8' : 'interface-alert-circle'}
        color={isProcessing ? styles.waiting : styles.alert}
      />
      <View style={styles.texts}>
        <Label>{title}</Label>
        {subtitle ? <Caption>{subtitle}</Caption> : null}
      </View>
    </View>
  );
}

/**
 * `waiting` and `alert` are bare colours for the icon, not style objects, so they can't go into a
 * `style` array.
 */
const BannerStyles = createStyles((tokens) => ({
  banner: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
  },
  processing: { backgroundColor: tokens.ColorBackgroundEmphasisSoft },
  custom: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  waiting: tokens.ColorIconWarning,
  alert: tokens.ColorIconCritical,
}));
