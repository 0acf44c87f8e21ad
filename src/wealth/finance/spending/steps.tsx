import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { writePercent } from '@/journeys/amounts/writePercent';
import { ShareChart } from '@/journeys/charts/ShareChart';
import { sharesOf } from '@/journeys/charts/shares';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { BarRow } from '../breakdown/BarRow';
import { percentOf } from '../breakdown/ShareBar';
import { TotalCard } from '../breakdown/TotalCard';
import type { NamedGroup } from '../breakdown/useDrillDown';
import { groupLook } from '../categories/groups';
import { useGroupColour } from '../categories/useGroupColour';
import { EntryList } from '../entries/EntryList';
import type { Scope } from '../frame/FinanceScreen';
import type { CategorySpending } from './operations';
import { SpendingCourse } from './SpendingCourse';
import { sumOf, useGroupSpending, useSpending } from './spending';

const nothing = (
  <Message
    iconName="banking-spendings"
    title="Nenhum gasto neste período"
    text="Escolha outro período ou selecione mais bancos."
  />
);

export function SpendingByGroup({ period, banks, onChoose }: Scope & { onChoose(group: NamedGroup): void }) {
  const query = useSpending(period, banks);
  const colourOf = useGroupColour();
  return (
    <TabPage>
      <Loaded query={query} listIn={({ groups }) => groups} empty={nothing}>
        {({ groups, days }) => (
          <>
            <Card>
              <ShareChart
                title="Total gasto"
                shares={sharesOf(
                  groups.map(({ nomeGrupo, cents, look }) => ({ name: nomeGrupo, value: cents, color: colourOf(look) })),
                )}
                write={writeMoney}
                onPress={({ name }) => onChoose(groups.find(({ nomeGrupo }) => nomeGrupo === name) as NamedGroup)}
                leadsOn
              />
            </Card>
            <SpendingCourse days={days} period={period} />
          </>
        )}
      </Loaded>
    </TabPage>
  );
}

type CategoriesProps = Scope & { group: NamedGroup; onChoose(category: CategorySpending): void };

export function SpendingByCategory({ period, banks, group, onChoose }: CategoriesProps) {
  const query = useGroupSpending(period, banks, group.codigoGrupo);
  const look = groupLook(group.codigoGrupo, group.codigoCorGrupo);
  const color = useGroupColour()(look);
  return (
    <TabPage>
      <Loaded query={query}>
        {({ categories, days }) => {
          const total = sumOf(categories);
          return (
            <>
              <TotalCard label={group.nomeGrupo} amount={writeMoney(total)} />
              <CardRows title="Subcategorias" empty="left out">
                {categories.map((category) => (
                  <BarRow
                    key={category.codigoCategoria}
                    label={category.nomeCategoria}
                    amount={writeMoney(category.cents)}
                    look={look}
                    percent={percentOf(category.cents, total)}
                    left={`${writePercent(percentOf(category.cents, total), 0)} da categoria`}
                    onPress={() => onChoose(category)}
                  />
                ))}
              </CardRows>
              {categories.length === 0 ? nothing : <SpendingCourse days={days} period={period} color={color} />}
            </>
          );
        }}
      </Loaded>
    </TabPage>
  );
}

export function SpendingEntries({
  period,
  banks,
  category,
  navigation,
}: Scope & { category: CategorySpending; navigation: Navigation }) {
  const { codigoGrupo, codigoCategoria, nomeGrupo, nomeCategoria } = category;
  const query = useGroupSpending(period, banks, codigoGrupo);
  return (
    <EntryList
      period={period}
      banks={banks}
      filter={{ codigoGrupo, codigoCategoria, indicadorVisualizacaoConsumo: 'S' }}
      navigation={navigation}
      header={
        <Loaded query={query} isPart>
          {({ categories }) => (
            <TotalCard
              label={`${nomeGrupo} • ${nomeCategoria}`}
              amount={writeMoney(sumOf(categories.filter((each) => each.codigoCategoria === codigoCategoria)))}
            />
          )}
        </Loaded>
      }
    />
  );
}
