/*
 * Draws the three levels of the spending screen: the shares of the categories, the subcategories
 * of one category, and the entries of one subcategory. Each level loads its own data for the
 * period and banks of the scope. The first two hand the pressed item to `onChoose`, and the parent
 * then shows the next level. The last one gives the entry list a filter and adds a total above it.
 */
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
import type { NamedCategory } from '../breakdown/useDrillDown';
import { categoryLook } from '../categories/look';
import { useCategoryColour } from '../categories/useCategoryColour';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import type { Scope } from '../frame/FinanceScreen';
import type { SubcategorySpending } from './operations';
import { SpendingCourse } from './SpendingCourse';
import { sumOf, useCategorySpending, useSpending } from './spending';

/**
 * The category level passes this to `Loaded` as its empty state, while the subcategory level
 * places it below the total itself.
 */
const nothing = (
  <Message
    iconName="banking-spendings"
    title="Nenhum gasto neste período"
    text="Escolha outro período ou selecione mais bancos."
  />
);

export function SpendingByCategory({ period, banks, onChoose }: Scope & { onChoose(category: NamedCategory): void }) {
  const query = useSpending(period, banks);
  // A pressed share comes back with its name only, so the chart's handler finds the category by
  // `nomeGrupo`. This relies on names being unique, as the first match is taken, and on the
  // share's name being one from `categories`.
  const colourOf = useCategoryColour();
  return (
    <TabPage>
      <Loaded shape="chart" query={query} listIn={({ categories }) => categories} empty={nothing}>
        {({ categories, days }) => (
          <>
            <Card>
              <ShareChart
                title="Total gasto"
                shares={sharesOf(
                  categories.map(({ nomeGrupo, cents, look }) => ({ name: nomeGrupo, value: cents, color: colourOf(look) })),
                )}
                write={writeMoney}
                onPress={({ name }) => onChoose(categories.find(({ nomeGrupo }) => nomeGrupo === name) as NamedCategory)}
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

type SubcategoriesProps = Scope & { category: NamedCategory; onChoose(subcategory: SubcategorySpending): void };

export function SpendingBySubcategory({ period, banks, category, onChoose }: SubcategoriesProps) {
  const query = useCategorySpending(period, banks, category.codigoGrupo);
  // The look comes from the category chosen one level up, so the bars of all subcategories and the
  // line of the chart share its colour.
  const look = categoryLook(category.codigoGrupo, category.codigoCorGrupo);
  const color = useCategoryColour()(look);
  return (
    <TabPage>
      <Loaded shape="amount" query={query}>
        {({ subcategories, days }) => {
          // The total is the sum of the listed subcategories, so the percentages are shares of
          // what is on screen: 7500 and 2500 cents make 10000, which gives 75 and 25 percent. With
          // an empty list the total card stays, and the message takes the place of the chart.
          const total = sumOf(subcategories);
          return (
            <>
              <TotalCard label={category.nomeGrupo} amount={writeMoney(total)} />
              <CardRows title="Subcategorias">
                {subcategories.map((subcategory) => (
                  <BarRow
                    key={subcategory.codigoCategoria}
                    label={subcategory.nomeCategoria}
                    amount={writeMoney(subcategory.cents)}
                    look={look}
                    percent={percentOf(subcategory.cents, total)}
                    left={`${writePercent(percentOf(subcategory.cents, total), 0)} da categoria`}
                    onPress={() => onChoose(subcategory)}
                  />
                ))}
              </CardRows>
              {subcategories.length === 0 ? nothing : <SpendingCourse days={days} period={period} color={color} />}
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
  subcategory,
  navigation,
}: Scope & { subcategory: SubcategorySpending; navigation: Navigation }) {
  // Only codes and names are taken from the chosen subcategory. Its amount belongs to the period
  // and banks it was chosen with, so the header looks up the total again.
  const { codigoGrupo, codigoCategoria, nomeGrupo, nomeCategoria } = subcategory;
  // The request takes a category but no subcategory, so this loads the whole category and the
  // header picks out the matching item. If the subcategory isn't in the answer, the sum is made
  // over an empty list. The entry list is outside `Loaded`, so it is shown without waiting for
  // this total.
  const query = useCategorySpending(period, banks, codigoGrupo);
  return (
    <FinanceEntryList
      period={period}
      banks={banks}
      filter={{ codigoGrupo, codigoCategoria, indicadorVisualizacaoConsumo: 'S' }}
      navigation={navigation}
      header={
        <Loaded shape="amount" query={query} what="o total desta categoria">
          {({ subcategories }) => (
            <TotalCard
              label={`${nomeGrupo} • ${nomeCategoria}`}
              amount={writeMoney(sumOf(subcategories.filter((each) => each.codigoCategoria === codigoCategoria)))}
            />
          )}
        </Loaded>
      }
    />
  );
}
