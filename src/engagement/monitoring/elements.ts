import { withoutAccents } from '@/core/text';
import type { Field, MonitoredElement } from '../session/catalogue';

export const MIRVO_EVENTS_NAMES = { CLICK: 'click', SCREEN_TITLE: 'screenTitle', SCREEN: 'screen' } as const;

const LONGEST_PATH = 20;

/** Adds the label of a pressed element to the path: "Ação Rápida 2" becomes "AcaoRapidaMobile". */
export function addNavigation(path: string[] = [], label: string): string[] {
  const entry = `${withoutAccents(label).replace(/[^A-Za-z]/g, '')}Mobile`;
  return path.at(-1) === entry ? path : [...path, entry].slice(-LONGEST_PATH);
}

/** Returns the fields that the service wants for an event: one list for each element concerned. */
export function reportsOf(elms: MonitoredElement[], event: string, value: string, facts: Facts): Field[][] {
  return elms
    .filter(({ ElmEventName, ElmSelector }) => ElmEventName === event && value.includes(ElmSelector))
    .flatMap((element) => {
      const told = reportedValue(element, value, facts);
      if (told === undefined) return [];
      return [
        [
          { name: element.ElmID, value: told },
          { name: 'screenTime', value: '00:00' },
        ],
      ];
    });
}

/** Everything that an element of the type "attr" can ask for. */
type Facts = Record<'navigationPath' | 'bundleName' | 'screenName' | 'appVersion', string | undefined>;

function reportedValue({ ElmDataType, ElmEventValue }: MonitoredElement, value: string, facts: Facts): string | undefined {
  if (ElmDataType === 'fixedValue') return ElmEventValue?.toString();
  if (ElmDataType === 'attr') return new Map(Object.entries(facts)).get(String(ElmEventValue));
  return ElmDataType === 'value' ? value : '';
}
