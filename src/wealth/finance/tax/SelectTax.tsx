/*
 * Lets the customer mark entries for the income tax return, month by month or through a search
 * over the whole available time. FinanceScreen provides the period, the banks and the reference
 * day, and the search term decides which period the list uses. Marking a row goes through the
 * functions in groups, which change the entry at the gateway.
 */
import { today } from '@/design-system/calendar/months';
import { Title } from '@/design-system/components/text/Title';
import { MarkableRow } from '@/journeys/lists/MarkableRow';
import { centsOf, type FinanceEntry, toneOf } from '../entries/entry';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { MoneyRow } from '../entries/MoneyRow';
import { bankName, withSign } from '../entries/texts';
import { useSearch } from '../entries/useSearch';
import { FinanceScreen } from '../frame/FinanceScreen';
import { periodsOf } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { chooseTaxGroup, declareAs, taxGroupOf } from './groups';

/**
 * This number limits both the periods on offer and the start of a search. If the two differed, a
 * search could miss months that can be chosen, or find entries outside them.
 */
const MONTHS = 12;

/** A search covers all available months. */
const allMonths = (referenceDay: number) => ({ firstDay: periodsOf(referenceDay, MONTHS)[0].firstDay, lastDay: today() });

/** The customer selects the entries for the income tax return. */
export default function SelectTax(screen: FinanceProps) {
  // While there is a term, the choice of periods is hidden, since the chosen period has no effect
  // on the search.
  const { term, field } = useSearch();
  return (
    <FinanceScreen
      {...screen}
      isDismissed
      title="Selecionar lançamentos"
      view="SELECT_TAX_HELP"
      periods={{ past: MONTHS, endsToday: true }}
      hides={{ periods: term !== '' }}
      top={
        <>
          <Title size="small">Quais lançamentos deseja selecionar para o seu IRPF?</Title>
          {field}
        </>
      }
    >
      {({ period, banks, referenceDay }) => (
        <FinanceEntryList
          period={term ? allMonths(referenceDay) : period}
          banks={banks}
          search={term}
          renderRow={(entry) => <Row entry={entry} />}
        />
      )}
    </FinanceScreen>
  );
}

function Row({ entry }: { entry: FinanceEntry }) {
  // An entry without a code, or with the code for "not declared", has no section. It is then
  // unmarked and shows its bank's name in place of the section. Marking it opens the choice of
  // sections, while unmarking saves at once. Pressing the row itself opens the choice in both
  // cases, so a section can also be changed.
  const group = taxGroupOf(entry.indicadorTransacaoImpostoRenda);
  return (
    <MarkableRow
      label={`Declarar ${entry.textoDescricaoTransacao}`}
      isMarked={group !== undefined}
      onMark={() => (group ? declareAs(entry) : chooseTaxGroup(entry))}
    >
      <MoneyRow
        title={entry.textoDescricaoTransacao}
        notes={[group?.name ?? bankName(entry)]}
        amount={withSign(centsOf(entry))}
        tone={toneOf(entry)}
        onPress={() => chooseTaxGroup(entry)}
      />
    </MarkableRow>
  );
}
