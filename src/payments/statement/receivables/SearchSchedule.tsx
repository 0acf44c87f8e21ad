/*
 * Lists future card income under a heading for each day, with a search over the loaded entries.
 * The records come from `schedule`, and a press hands the whole item to the details screen. Errors
 * are told by an alert, not by the list: refusals that a retry can't solve get their own title and
 * no advice to try again.
 */
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { prefetchPages } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { EMPTY_TITLE, refusalTitle, type ScheduleItem, schedule, search } from './schedule';

/**
 * The date text is both key and heading, so entries of the same day share a group.
 */
const byDay: Grouping<ScheduleItem> = { keyOf: ({ date }) => date, titleOf: ({ date }) => date };

/** The company has already received a part of some sales, for example in advance. */
const describeUse = ({ valorDisponivel, valorUtilizado, valorTotal }: ScheduleItem) =>
  `Utilizado: ${valorUtilizado}${valorDisponivel === valorTotal ? '' : ` de ${valorTotal}`}`;

/**
 * Requests the same page that the screen loads, so that the answer can be there before it opens.
 */
export const askAhead = () => prefetchPages(schedule.loadPage, undefined);

/** Future income from the customer's card sales, by day. Persons can sell by card, too. */
export default function SearchSchedule({ navigation }: ScreenProps) {
  const list = useRecords(schedule);
  // Falsy without an error and undefined for one that may pass, so the alert then uses its general
  // title and the advice to retry.
  const refusal = list.error && refusalTitle(list.error);
  useErrorAlert(list.error, {
    title: refusal ?? 'Não foi possível consultar a agenda',
    text: refusal ? '' : 'Tente de novo em alguns instantes.',
    // Without entries there is nothing to see here, so leaving the alert also leaves the screen.
    leave: () => KovNavigation.goBack(),
  });
  return (
    <ListScreen header="Agenda de recebíveis">
      <RecordList
        // The alert says why there is none.
        list={{ ...list, error: null }}
        search={search}
        grouping={byDay}
        renderRow={(item) => (
          <RecordRow
            hasArrow
            title={item.credenciadora}
            amount={item.valorDisponivel}
            lines={[[item.bandeira], [describeUse(item)], [item.cnpj]]}
            onPress={() => navigation.navigate('OperationResume', { item })}
          />
        )}
        empty={{
          iconName: 'ui-calendar',
          title: EMPTY_TITLE,
          text: 'Aqui aparece o que você vai receber das vendas no cartão.',
        }}
      />
    </ListScreen>
  );
}
