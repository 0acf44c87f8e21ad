import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { useCategoryColour } from '../categories/useCategoryColour';
import { ShareBar } from './ShareBar';

interface Props {
  label: string;
  amount: string;
  /** Icon and colour of the category. */
  look: { iconName: string; color?: string };
  percent: number;
  /** Set if the bar shows the progress towards a goal instead of a comparison with the other rows. */
  hasGoal?: boolean;
  /** Texts below the two ends of the bar. */
  left?: string;
  right?: string;
  isOver?: boolean;
  onPress?(): void;
}

/** A category or subcategory with the money spent on it, as a number and as a bar. */
export function BarRow({ label, amount, look, percent, hasGoal, left, right, isOver, onPress }: Props) {
  const styles = useStyles(BarRowStyles);
  const color = useCategoryColour()(look);
  return (
    <PressArea accessible feedback="opacity" onPress={onPress} style={[styles.row, onPress && styles.pressable]}>
      <Icon name={look.iconName} color={color} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Label size="small" style={styles.label}>
            {label}
          </Label>
          <Label size="small">{amount}</Label>
        </View>
        <ShareBar percent={percent} color={hasGoal ? undefined : color} isOver={isOver} />
        {left !== undefined && (
          <View style={styles.line}>
            <Caption size="small" soft>
              {left}
            </Caption>
            <Caption size="small" color={isOver ? styles.critical : styles.soft}>
              {right}
            </Caption>
          </View>
        )}
      </View>
      {onPress && <Icon name="ui-chevron-small-right" color={styles.soft} />}
    </PressArea>
  );
}

const BarRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  pressable: { paddingVertical: tokens.SizeSpaceSemiregular },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: tokens.SizeSpaceSmall },
  label: { flexShrink: 1 },
  soft: tokens.ColorTextSoft,
  critical: tokens.ColorTextCritical,
}));
