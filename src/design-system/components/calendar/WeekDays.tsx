import { View } from 'react-native';
import { calendarNames } from '../../calendar';
import { useTokens } from '../../theme';
import { Caption } from '../text/Caption';

/** Stands over the days, which say their whole date themselves. */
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
