/*
 * Shows the classic date fields in the gallery, with and without a value, limits and a second
 * date.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovCalendar } from './KovCalendar';
import { KovCalendarList } from './KovCalendarList';
import { KovDatePicker } from './KovDatePicker';

/**
 * The fields put `style` after their own margins, so this removes the ones at the sides.
 */
const flush = { marginHorizontal: 0 };

/**
 * The first value equals its `minDate` and is still valid, as limits are inclusive. "Fim" is empty
 * and opens at 18:30. The list fills its parent, which therefore needs a height.
 */
export default () => (
  <>
    <Sample title="KovDatePicker">
      <KovDatePicker first label="Data do pagamento" value="26/12/2026" minDate="26/12/2026" maxDate="31/12/2027" style={flush} />
      <KovDatePicker first label="Nascimento" placeholderText="Selecione uma data" required style={flush} />
      <KovDatePicker
        first
        mode="time"
        label="Início do horário noturno"
        value="20:00"
        minDate="18:30"
        maxDate="22:15"
        style={flush}
      />
      <KovDatePicker first mode="time" label="Fim" minDate="18:30" startWithMinDate style={flush} />
    </Sample>
    <Sample title="KovCalendar">
      <KovCalendar first label="Data" style={flush} />
      <KovCalendar first mode="twoDates" label="De" label2="Até" style={flush} />
    </Sample>
    <Sample title="KovCalendarList">
      <View style={{ height: 400 }}>
        <KovCalendarList markingType="period" inputState={{ initialDate: '2026-12-08', finalDate: '2026-12-23' }} />
      </View>
    </Sample>
  </>
);
