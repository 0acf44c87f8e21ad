/*
 * Draws one conversation as a pressable row: title and time above, the last text and the unread
 * count below, then the protocol. The caller decides what a press does.
 */
import { Text, View } from 'react-native';
import { countOf } from '@/core/text';
import { Badge } from '@/design-system/components/icon/Badge';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { PressArea } from '@/design-system/press/PressArea';
import { useStyles } from '@/design-system/theme';
import { formatTimestamp } from '../conversation/days';
import type { AttendanceLine } from './lines';

export function AttendanceRow({ line, onPress }: { line: AttendanceLine; onPress(): void }) {
  const { title, text, time, unread, protocol } = line;
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label, detail } = useStyles(LineStyles);
  // A time or count of 0 and an empty protocol leave their element out. The conditions give false
  // or null, since React Native can't draw a bare 0 or '' outside a `Text`.
  return (
    <PressArea debounceTime={500} onPress={onPress} style={[inside, semiRegular, column]}>
      <View style={row}>
        <Text style={[label, fill]}>{title}</Text>
        {time > 0 && <Text style={detail}>{formatTimestamp(time)}</Text>}
      </View>
      <View style={row}>
        <Text numberOfLines={1} style={[detail, fill]}>
          {text}
        </Text>
        {unread > 0 && <Badge label={unread} accessibilityRole="image" accessibilityLabel={countOf(unread, 'não lida')} />}
      </View>
      {protocol ? <Text style={detail}>Protocolo: {protocol}</Text> : null}
    </PressArea>
  );
}

/**
 * Must stay after the shared styles in the list, as later entries win.
 */
const column = { flexBasis: 'auto', flexDirection: 'column', gap: 2 } as const;
const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;
/**
 * Gives the text the remaining width, which pushes the time and the badge to the end of the row.
 */
const fill = { flex: 1 };
