import { Text, View } from 'react-native';
import { upperFirst } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { useIsNarrow } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, hexToRgba, textStyle, useStyles } from '@/design-system/theme';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';
import { useCategoryColour } from '../categories/useCategoryColour';

interface Props {
  /** For example "Pix enviado - Paulo Menezes", or just one of the two parts. */
  title: string;
  /** Shown on the second line, after the type of entry. */
  notes?: (string | false | undefined)[];
  /** Leave it out if there is something else on the left. */
  iconName?: string;
  color?: string;
  amount?: string;
  /** "muted" is for entries that don't count. */
  tone?: 'credit' | 'debit' | 'muted';
  onPress?(): void;
  /** Makes the icon a separate button. */
  iconAction?: { label: string; onPress(): void };
}

/** A row for incoming or outgoing money. It uses few views, because lists can have thousands of rows. */
export function MoneyRow({ title, notes = [], iconName, color, amount, tone = 'debit', onPress, iconAction }: Props) {
  const styles = useStyles(MoneyRowStyles);
  const colour = useCategoryColour()({ iconName: iconName ?? '', color });
  const isNarrow = useIsNarrow();
  const [, kind, name = title] = /^(.+?) - (.+)$/.exec(title) ?? [];
  const detail = [kind, ...notes].filter(Boolean).join(' · ');

  return (
    <View style={styles.row}>
      {iconName !== undefined && (
        <PressArea
          accessibilityLabel={iconAction?.label}
          onPress={iconAction?.onPress}
          style={[styles.square, { backgroundColor: hexToRgba(colour, 0.12) }]}
        >
          <Icon name={iconName} color={colour} />
        </PressArea>
      )}
      <PressArea accessible onPress={onPress} feedback="opacity" style={[styles.texts, !isNarrow && styles.besideAmount]}>
        <View style={styles.names}>
          <Text style={styles.name}>{name}</Text>
          {detail !== '' && <Text style={styles.detail}>{keepFiguresWhole(upperFirst(detail))}</Text>}
        </View>
        {amount !== undefined && <Label style={[styles.amount, styles[tone]]}>{amount}</Label>}
      </PressArea>
    </View>
  );
}

const MoneyRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  texts: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 64,
    paddingVertical: tokens.SizeSpaceSemiregular,
    rowGap: 2,
    columnGap: tokens.SizeSpaceSmall,
  },
  besideAmount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  names: { flexShrink: 1, gap: 2 },
  name: { ...textStyle(14, '600'), color: tokens.ColorTextDefault },
  detail: { ...textStyle(12), color: tokens.ColorTextSoft },
  amount: { ...textStyle(14, '700'), flexShrink: 0 },
  credit: { color: tokens.ColorFinancialValuePositive },
  debit: { color: tokens.ColorTextDefault },
  muted: { color: tokens.ColorTextSoft, textDecorationLine: 'line-through' },
}));
