/*
 * Draws a pressable card with a warning icon, two texts and a chevron, which opens
 * `PendingSignatures`. The caller supplies both texts, and the card itself loads nothing and
 * doesn't decide whether it should be shown.
 */
import { View } from 'react-native';
import { KovNavigation } from '@/core/navigation';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { PendenciesLabels } from './pendencies';

/** Leads to the orders that wait for a signature. */
export function PendencyCard({ title, text }: { title: string; text: string }) {
  // `PendencyCardStyles` is declared further down. That works because it's only read when a card
  // is drawn, after the module has loaded.
  const styles = useStyles(PendencyCardStyles);
  return (
    <PressArea
      feedback="opacity"
      debounceTime={500}
      accessibilityHint={PendenciesLabels.CHECK_YOUR_PENDENCIES}
      onPress={() => KovNavigation.navigation?.navigate('PendingSignatures')}
      style={styles.card}
    >
      <Icon name="transacao-pendente" color={styles.attention} />
      <View style={styles.texts}>
        <Label style={styles.title}>{title}</Label>
        <Caption soft>{text}</Caption>
      </View>
      <Icon name="ui-chevron-small-right" color={styles.attention} />
    </PressArea>
  );
}

/**
 * `attention` is a bare colour for the icons' `color`, not a style object like the others. `flex:
 * 1` on `texts` pushes the chevron to the right edge.
 */
const PendencyCardStyles = createStyles((tokens) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundEmphasisSoft,
  },
  texts: { flex: 1 },
  title: { fontWeight: '600' },
  attention: tokens.ColorIconWarning,
}));
