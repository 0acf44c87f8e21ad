/*
 * Shows a month's sections as cards and asks the server for another month on demand. The sections
 * come from the template's parameters, not from the request's result: `requestData` refreshes the
 * screen, and the new content arrives as props. Meanwhile `request` hides the old sections.
 * `MonthFrame` and `Loaded` share one `query`, so they agree on loading, failure and retry.
 */
import { useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import type { MonthPeriod } from '@/journeys/periods/periods';
import { useMonths } from '@/journeys/periods/useMonths';
import { usePerformer } from '../actions/screen';
import type { TemplateProps } from '../description/configuration';
import { asText } from '../description/reading';
import { Frame } from '../frame/Frame';
import { Heading } from '../frame/ScreenHead';
import { Net } from '../items/Net';
import { refactSections } from './list-item';
import { TemplateListItem } from './TemplateListItem';

const grid = { title: 'MESES ANTERIORES', fromJanuary: true };
/**
 * For an empty month, where the header stands outside `SectionCards` and needs side padding of its
 * own.
 */
const margins = { paddingHorizontal: 16, paddingTop: 16, gap: 12 };

/** The sections of one month. Choosing another month reloads the screen with `mesAno`. */
export function MonthPeriodCarousel({ params: { headerProps, sectionProps, emptyText } }: TemplateProps) {
  const performer = usePerformer();
  const months = useMonths();
  // Undefined means that the sections can be shown, an empty record that a request is running, and
  // one with `error` that it failed.
  const [request, setRequest] = useState<{ error?: Error }>();
  // A ref, because a running request must see the newest value after its `await`, not the one from
  // its own render.
  const latest = useRef<object>(null);
  // The space keeps keys apart: section 1, row 11 is "1 11" and section 11, row 1 is "11 1".
  // Without it both would be "111".
  const sections = useMemo(
    () =>
      refactSections(sectionProps).map(({ title, data }, section) => ({
        key: String(section),
        title: asText(title),
        data: data.map((item, row) => ({ key: `${section} ${row}`, item })),
      })),
    [sectionProps],
  );

  async function requestData({ mesAno }: MonthPeriod) {
    const own = {};
    latest.current = own;
    setRequest(own);
    const failed = await performer.refreshScreen({ mesAno }).then(undefined, (error: Error) => ({ error }));
    // If April is chosen while March is loading, March's end is ignored, because `latest` holds
    // April's record. On success `failed` is what `refreshScreen` resolved with, so the sections
    // return only if that is null or undefined.
    if (latest.current === own) setRequest(failed ?? undefined);
  }

  const query = {
    data: request ? undefined : sections,
    error: request?.error ?? null,
    refetch: () => requestData(months.period),
  };
  const header = (
    <View style={sections.length > 0 ? { paddingTop: 16 } : margins}>
      <Heading item={headerProps ?? {}} />
    </View>
  );
  return (
    <Frame isList>
      <MonthFrame months={months} grid={grid} query={query} onLoad={requestData}>
        <Loaded query={query}>
          {() =>
            sections.length === 0 ? (
              <>
                {header}
                <Message iconName="ui-calendar" title={asText(emptyText) ?? 'Nada neste mês'} />
              </>
            ) : (
              <SectionCards
                sections={sections}
                header={header}
                keyExtractor={({ key }) => key}
                renderRow={({ item }) => (
                  <Net description={item}>
                    <TemplateListItem item={item} />
                  </Net>
                )}
              />
            )
          }
        </Loaded>
      </MonthFrame>
    </Frame>
  );
}
