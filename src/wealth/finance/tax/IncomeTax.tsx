/*
 * Shows the entries marked for the income tax return, first as totals for each section and, after
 * a press, as the list of one section. Both views share the year and the section kept in the state
 * of IncomeTax, and both use the banks provided by FinanceScreen. Going back from a section clears
 * it and so returns to the totals, with the same year still selected. The totals are optional: if
 * they fail, the sections stay usable.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { type Bank, participantsOfEntries } from '../banks/institutions';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { countText } from '../entries/texts';
import { FinanceScreen } from '../frame/FinanceScreen';
import { banksView } from '../frame/options';
import { datesOf, type Period } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { TAX_GROUPS, type TaxGroup } from './groups';
import { fetchTaxGroupTotal } from './operations';

/**
 * The day is a text that starts with the year, so "2026-05-20" gives 2026.
 */
const thisYear = () => Number(today().slice(0, 4));

/** The current year ends today. */
const yearOf = (year: number): Period => ({
  firstDay: `${year}-01-01`,
  lastDay: year === thisYear() ? today() : `${year}-12-31`,
});

/** Entries that the customer has marked for the income tax return, with the totals of its sections. */
export default function IncomeTax(screen: FinanceProps) {
  // The function itself is passed, so the year is worked out only for the first render. The choice
  // is between this year and the last one, and an empty selection is ignored, so a year is always
  // set.
  const [year, setYear] = useState(thisYear);
  // Undefined means that the totals are shown. In that case onBack is undefined too, so the
  // screen's own way back applies instead of closing a section.
  const [group, setGroup] = useState<TaxGroup>();
  const select = <Button label="Selecionar lançamentos" onPress={() => screen.navigation.navigate('SelectTax')} />;
  return (
    <FinanceScreen
      {...screen}
      title={group ? `${group.name} em ${year}` : 'Ajuda com IRPF'}
      view="TELA_INICIAL_IR"
      options={[banksView('IRPF||VER_ATUALIZACAO_BANCOS')]}
      onBack={group && (() => setGroup(undefined))}
      footer={select}
    >
      {({ banks }) =>
        group ? (
          <FinanceEntryList
            period={yearOf(year)}
            banks={banks}
            filter={{ indicadorImpostoRenda: 'S', codigoImpostoRenda: group.code }}
            navigation={screen.navigation}
          />
        ) : (
          <TabPage>
            <SelectButtons
              accessibilityLabel="Ano"
              options={[thisYear(), thisYear() - 1].map(String).map((id) => ({ id, label: id }))}
              checkedIds={new Set([String(year)])}
              onSelect={([id]) => id && setYear(Number(id))}
            />
            <Totals period={yearOf(year)} banks={banks} onPress={setGroup} />
            <Note>Estes valores ajudam a preencher a declaração, mas não substituem os informes de rendimentos.</Note>
          </TabPage>
        )
      }
    </FinanceScreen>
  );
}

/** The entries of each section can be opened even without its total. */
const loadTotals = async (asked: Parameters<typeof fetchTaxGroupTotal>[0]) => ({
  totals: await optional(fetchTaxGroupTotal(asked)),
});

/**
 * Lists all sections, including those for which the gateway sends no total.
 */
function Totals({ period, banks, onPress }: { period: Period; banks: Bank[]; onPress(group: TaxGroup): void }) {
  // The year's dates and the banks are part of the request, so changing either one loads other
  // totals.
  const query = useAnswer(loadTotals, { ...datesOf(period), listaInstituicaoParticipante: participantsOfEntries(banks) });
  return (
    <Loaded query={query}>
      {({ totals }) => (
        <>
          {!totals && <NotLoaded what="os totais" />}
          <CardRows>
            {TAX_GROUPS.map((group) => {
              // There are three cases. With a total, its count and amount are shown. If the totals
              // have loaded but lack this section, it says that there are no entries. If the
              // totals as a whole are missing, the row shows neither, because nothing is known
              // about the number of entries.
              const total = totals?.find(({ codigoImpostoRenda: code }) => code === group.code);
              return (
                <NavigationLine
                  key={group.code}
                  prefixIconProps={{ name: group.iconName }}
                  label={group.name}
                  description={total ? countText(total.quantidadeLancamento) : totals && 'Nenhum lançamento'}
                  value={total && inReais(total.valorTotal)}
                  onPress={() => onPress(group)}
                />
              );
            })}
          </CardRows>
        </>
      )}
    </Loaded>
  );
}
