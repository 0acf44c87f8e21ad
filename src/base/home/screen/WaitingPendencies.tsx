import { View } from 'react-native';
import { PendenciesLabels, usePendencyCount } from '@/base/profile';
import type { Navigation } from '@/core/navigation';
import { countOf } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

/** Operations that wait for the customer's approval. Draws nothing if there are none. */
export default function WaitingPendencies({ navigation }: { navigation: Navigation }) {
  const styles = useStyles(WaitingPendenciesStyles);
  const count = usePendencyCount();
  if (count === 0) return null;
  return (
    <PressArea
      feedback="opacity"
      debounceTime={500}
      accessibilityHint={PendenciesLabels.CHECK_YOUR_PENDENCIES}
      onPress={() => navigation.navigate('PendingSignatures')}
      style={styles.card}
    >
      <Icon name="transacao-pendente" color={styles.attention} />
      <View style={styles.texts}>
        <Label style={styles.title}>{countOf(count, 'operação pendente', 'operações pendentes')}</Label>
        <Caption color={styles.soft}>Confirme ou exclua</Caption>
      </View>
      <Icon name="ui-chevron-small-right" color={styles.attention} />
    </PressArea>
  );
}

const WaitingPendenciesStyles = createStyles((tokens) => ({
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
  soft: tokens.ColorTextSoft,
}));
