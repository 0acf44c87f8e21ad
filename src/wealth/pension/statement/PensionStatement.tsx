/*
 * Shows the movements of one pension plan for a chosen year, grouped by month. The route may bring
 * the plan's starting date; if it doesn't, the plan and its registration are looked up first. The
 * starting date sets how far back the years go, and the chosen year together with the plan's
 * number decides which movements are loaded.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { useAmountsEye } from '../../investments/shared/useAmountsEye';
import { findPlan, requestEnrollment } from '../shared/plan';
import { withCpf } from '../shared/withCpf';
import { yearIn } from '../shared/years';
import { monthsOf, movimentListRequest } from './operations';

/** If the bank doesn't tell when the plan began, so many earlier years can be chosen. */
const YEARS_WITHOUT_START = 4;

const loadMovements = (year: { matricula: string; periodo: string }) => withCpf(year).then(movimentListRequest);

/** If the customer comes from their investments, `dataInscricao` is missing. */
export default function PensionStatement({
  navigation,
  route: { params },
}: ScreenProps<{ matricula: string; dataInscricao?: string }>) {
  const { dataInscricao } = params;
  const plan = useAnswer(findPlan, params.matricula, { enabled: !dataInscricao });
  // Null means that the lookup ended without a definite plan, while undefined means that there's
  // no answer yet. Only null sends the customer to the list, and replace keeps this screen from
  // being there when they go back.
  const isUnclear = plan.data === null;
  useEffect(() => void (isUnclear && navigation.replace('ListPlans')), [isUnclear, navigation]);
  // With a starting date, the number from the route is used as it is. Otherwise it comes from the
  // plan found, and is undefined until then.
  const matricula = dataInscricao ? params.matricula : plan.data?.textoMatricula;
  const { data: registration } = useAnswer(requestEnrollment, matricula ?? null, { enabled: !dataInscricao });
  const thisYear = KovUser.serverNow().getFullYear();
  // The minimum keeps at least the current year in the list, even if the starting date lies in a
  // later one. Without a date, 2024 gives 2020 to 2024, so five years.
  const first = Math.min(yearIn(dataInscricao ?? registration?.dataInscricao) ?? thisYear - YEARS_WITHOUT_START, thisYear);
  const years = Array.from({ length: thisYear - first + 1 }, (_, place) => String(first + place));
  // Holds the year itself and not its place in the carousel, because the places shift when the
  // registration arrives and changes the first year.
  const [periodo, setPeriodo] = useState(String(thisYear));
  // The question stays null while the plan's number is unknown. If finding the plan failed, the
  // list below shows that error instead of this query, which has no number to ask with.
  const movements = useAnswer(loadMovements, matricula === undefined ? null : { matricula, periodo });
  const write = useReais();

  return (
    <ListScreen header={<NavbarHeader title="Extrato do plano" rightIconButtons={useAmountsEye()} />}>
      <PeriodCarousel
        items={years.map((label) => ({ label, accessibilityLabel: label }))}
        selectedItemIndex={years.indexOf(periodo)}
        onSelect={(place) => setPeriodo(years[place])}
      />
      <TabPage>
        <Loaded
          query={plan.error ? { ...plan, data: undefined } : movements}
          empty={{
            iconName: 'ui-calendar',
            title: `Nenhuma movimentação em ${periodo}`,
            text: 'Contribuições, rendimentos e resgates aparecem aqui.',
          }}
        >
          {(list) =>
            monthsOf(list).map(({ nameMonth, items }) => (
              <CardRows key={nameMonth} title={nameMonth}>
                {items.map(({ data, descricao, valor }, place) => (
                  <NavigationLine
                    // biome-ignore lint/suspicious/noArrayIndexKey: movements have no id, and two can be identical
                    key={place}
                    label={descricao}
                    description={data}
                    value={{ data: write(Money.cents(valor)), status: valor < 0 ? 'negative' : 'default' }}
                  />
                ))}
              </CardRows>
            ))
          }
        </Loaded>
      </TabPage>
    </ListScreen>
  );
}
