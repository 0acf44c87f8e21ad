/*
 * Draws one limit as a line with up to two blocks below it: a bar with what is left of the limit,
 * and a tag with a requested value that isn't valid yet. Each block appears only if its amount was
 * passed, so the same line serves the list of current limits and the result of a change.
 */
import { View } from 'react-native';
import { writeMoney } from '@/core/text';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import type { LimitCell } from './limits';
import { PixLimitsTexts } from './texts';

/** A limit, its available part, and a requested increase. */
export function LimitLine({ label, current, available, pending }: Omit<LimitCell, 'id' | 'wanted'>) {
  // Both blocks compare with undefined, so an available amount of 0 still shows an empty bar. The
  // bar takes a percentage: 3000 left of 10,000 gives 30. A limit of 0 gives 0, as the division
  // would yield NaN.
  const styles = useStyles(LimitLineStyles);
  return (
    <ContainerLine>
      <LineBody label={label} value={writeMoney(current)}>
        {available !== undefined && (
          <View style={styles.below}>
            <ProgressBar
              half
              still
              accessibilityLabel={`${label}: disponível`}
              value={current > 0 ? (100 * available) / current : 0}
            />
            <Caption soft>{`Disponível para hoje: ${writeMoney(available)}`}</Caption>
          </View>
        )}
        {pending !== undefined && (
          <View style={styles.below}>
            <Tag light iconName="ui-clock" label={PixLimitsTexts.pendingConfimation} style={styles.tag} />
            <Caption soft>{`${PixLimitsTexts.newLimit}: ${writeMoney(pending)}`}</Caption>
          </View>
        )}
      </LineBody>
    </ContainerLine>
  );
}

const LimitLineStyles = createStyles((tokens) => ({
  below: { gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceSmall },
  tag: { alignSelf: 'flex-start' },
}));
