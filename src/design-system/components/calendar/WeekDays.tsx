import { View } from 'react-native';
import { calendarNames } from '../../calendar';
import { useTokens } from '../../theme';
import { Caption } from '../text/Caption';

/** Hidden from screen readers, because every day reads out its full date. */
export function WeekDays() {
  const { ColorTextSoft } = useTokens();
  return (
    <View aria-hidden style={{ flexDirection: 'row', paddingVertical: 4 }}>
      {calendarNames().dayNamesShort.map((name) => (
        <Caption key={name} size="small" color={ColorTextSoft} style={{ flex: 1, textAlign: 'center' }}>
          {name}
        </Caption>
      ))}
    </View>
  );
}
