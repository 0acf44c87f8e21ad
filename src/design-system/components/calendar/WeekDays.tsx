import { View } from 'react-native';
import { calendarNames } from '../../calendar';
import { Caption } from '../text/Caption';

/** Hidden from screen readers, because every day reads out its full date. */
export function WeekDays() {
  return (
    <View aria-hidden style={{ flexDirection: 'row', paddingVertical: 4 }}>
      {calendarNames().dayNamesShort.map((name) => (
        <Caption key={name} size="small" soft style={{ flex: 1, textAlign: 'center' }}>
          {name}
        </Caption>
      ))}
    </View>
  );
}
