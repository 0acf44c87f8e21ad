/*
 * Shows the week around today with dots on its marked days, and below it a few of today's entries.
 * The dots and the entries are separate requests, so the week is drawn at once and its dots follow
 * when they arrive. Pressing a day opens the agenda on that day.
 */
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import type { Day } from '@/design-system/calendar';
import { today } from '@/design-system/calendar/months';
import { CalendarDay } from '@/design-system/components/calendar/CalendarDay';
import { WeekDays } from '@/design-system/components/calendar/WeekDays';
import { WidgetContent } from '@/journeys/widget';
import { DOT_LABEL, useDottedDays } from '../agenda/days';
import { EntryRow } from '../entries/EntryRow';
import { idOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { financeClick } from '../shared/tracking';
import { Nothing, WidgetFrame, type WidgetProps } from './WidgetFrame';

/**
 * This limits the request itself, so no further entries are loaded for the widget.
 */
const SHOWN = 3;

/** The current week, and today's latest entries. */
export function AgendaWidget({ banks, navigation }: WidgetProps) {
  const now = today();
  // The week runs from Sunday to Saturday. On Wednesday the 12th `getDay()` is 3, so the offsets
  // go from -3 to 3 and the days from the 9th to the 15th.
  const week = Array.from({ length: 7 }, (_, weekday) => DateUtil.add(now, weekday - DateUtil.newDate(now).getDay(), 'd'));
  const { data: dotted } = useDottedDays({ firstDay: week[0], lastDay: week[6] }, banks);
  // First and last day are the same, so only today is asked for.
  const question = entriesQuery({ firstDay: now, lastDay: now }, banks, SHOWN, { indicadorLancamentoFuturo: 'T' });
  const entries = useAnswer(fetchEvents, question);

  // The chosen day travels in the route, and the click is reported before the screen changes.
  function openAt(selectedDate: Day) {
    financeClick('VER_AGENDA_FINANCEIRA_DATA');
    navigation.navigate('Agenda', { goBack: true, selectedDate });
  }

  return (
    <WidgetFrame title="Agenda" more={['Agenda', 'VER_AGENDA_FINANCEIRA']} navigation={navigation}>
      <View style={{ marginTop: 8, marginHorizontal: -12 }}>
        <WeekDays />
        <View style={{ flexDirection: 'row' }}>
          {week.map((day) => (
            <CalendarDay
              key={day}
              day={day}
              dot={dotted?.includes(day) ? DOT_LABEL : undefined}
              isToday={day === now}
              disabled={false}
              isTabStop
              onPress={openAt}
            />
          ))}
        </View>
      </View>
      <WidgetContent query={entries}>
        {({ listaLancamento = [] }) =>
          listaLancamento.length === 0 ? (
            <Nothing text="Nenhum lançamento hoje." />
          ) : (
            listaLancamento.map((entry) => <EntryRow key={idOf(entry)} entry={entry} navigation={navigation} />)
          )
        }
      </WidgetContent>
    </WidgetFrame>
  );
}
