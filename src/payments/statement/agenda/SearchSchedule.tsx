/*
 * Shows what the customer will receive from card sales, grouped by day, with a way to the details
 * of each entry. The records come from the shared `schedule` definition. The first failure opens a
 * sheet that leads back, and the screen behind it shows the state as well: a refusal the bank has
 * words for replaces the whole list, other errors are left to `RecordList`.
 */
import { useRef } from 'react';
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import type { News } from '@/journeys/asking/tellInSheet';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { askForRecords, useRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { Message } from '@/journeys/pages/Message';
import { EMPTY_TITLE, refusalTitle, type ScheduleItem, schedule, search } from './schedule';

/**
 * The date is both key and title, so entries of one day share a heading.
 */
const byDay: Grouping<ScheduleItem> = { keyOf: ({ date }) => date, titleOf: ({ date }) => date };

/** The company has already received a part of some sales, for example in advance. */
const describeUse = ({ valorDisponivel, valorUtilizado, valorTotal }: ScheduleItem) =>
  `Utilizado: ${valorUtilizado}${valorDisponivel === valorTotal ? '' : ` de ${valorTotal}`}`;

/**
 * A known refusal becomes the title and stands alone, since trying again wouldn't help. Other
 * failures get a general title and the advice to try later.
 */
function newsOf(failure: Error): News {
  const refusal = refusalTitle(failure);
  return {
    id: 'SEARCH_SCHEDULE_ID',
    title: refusal ?? 'Não foi possível consultar a agenda',
    text: refusal ? undefined : 'Tente de novo em alguns instantes.',
    close: 'OK',
    // Confirming leaves the screen, unlike closing the sheet.
    onConfirm: () => KovNavigation.goBack(),
  };
}

/**
 * Asks for the same records that the screen reads, so that a caller can start loading before it is
 * opened.
 */
export const askAhead = () => askForRecords(schedule);

/** Future income from the customer's card sales, by day. Persons can sell by card, too. */
export default function SearchSchedule({ navigation }: ScreenProps) {
  const list = useRecords(schedule);
  // If the customer closes the sheet, later failures only appear on the screen.
  const first = useRef<Error>(undefined);
  // Keeps the first error for as long as the screen is mounted, also after a successful reload.
  first.current ??= list.error ?? undefined;
  // Errors are compared by identity. A second failure is another object, so the hook gets null and
  // no new sheet opens.
  useFailureSheet(list.error === first.current ? list.error : null, newsOf);
  const refusal = list.error && refusalTitle(list.error);
  return (
    <ListScreen header={<NavbarHeader title="Agenda de recebíveis" />}>
      {refusal ? (
        <Message iconName="ui-calendar" title={refusal} />
      ) : (
        <RecordList
          list={list}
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
      )}
    </ListScreen>
  );
}
