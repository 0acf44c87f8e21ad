import { useEffect, useRef } from 'react';
import { LoginEnded } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import type { Grouping } from '@/journeys/lists/sections';
import { Message } from '@/journeys/pages/Message';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { EMPTY_TITLE, refusalTitle, type ScheduleItem, schedule, search } from './schedule';

const SHEET = 'SEARCH_SCHEDULE_ID';
const errorTitle = 'Não foi possível consultar a agenda';
const errorDescription = 'Tente de novo em alguns instantes.';

const byDay: Grouping<ScheduleItem> = { keyOf: ({ date }) => date, titleOf: ({ date }) => date };

/** What a company's sales by card will bring, day by day. */
export default function SearchSchedule({ navigation }: { navigation: Navigation }) {
  const list = useRecords(schedule);
  const refusal = list.error && refusalTitle(list.error);
  return (
    <ScreenContainer
      header={<NavbarHeader title="Agenda de recebíveis" />}
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
    >
      {refusal ? (
        <Message iconName="ui-calendar" title={refusal} />
      ) : (
        <RecordList
          list={list}
          search={search}
          grouping={byDay}
          renderRow={(item) => (
            <NavigationLine
              chevron
              label={item.credenciadora}
              description={`${item.bandeira}\n${item.cnpj}\nUtilizado: ${item.valorUtilizado}`}
              value={item.valorDisponivel}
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
      <FailureSheet error={list.error} />
    </ScreenContainer>
  );
}

/** Tells of the first failure and leads out. Who closes it stays, and reads of later ones on the screen. */
function FailureSheet({ error }: { error: Error | null }) {
  const first = useRef<Error>(undefined);
  if (error && !(error instanceof LoginEnded)) first.current ??= error;
  const failure = first.current;
  useEffect(() => failure && KovBottomSheet.show(SHEET), [failure]);
  const refusal = failure && refusalTitle(failure);
  return (
    <KovBottomSheet id={SHEET}>
      <KovBottomSheet.Info
        title={refusal ?? errorTitle}
        description={refusal ? '' : errorDescription}
        dismissOnButtonPress
        onPressOk={() => KovNavigation.goBack()}
      />
    </KovBottomSheet>
  );
}
