/*
 * Renders months of invoices as sections, each with its total in the heading and a line per
 * invoice that opens it. Both the history and the future months use it; they differ in the months
 * and the optional header they pass. buildMonthSections drops months without anything to show, so
 * the empty message appears even when months were given but none has an invoice worth listing.
 */
import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { writeMoney } from '@/core/text';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { getStringBillSituation, InvoiceSituation } from '../model';
import type { InvoiceMonth } from '../model/operations';
import { translate } from '../model/texts';
import { buildMonthSections, type MonthSection } from './months';

interface Props {
  months: InvoiceMonth[];
  header?: ReactElement;
  navigation: Navigation;
}

export function InvoiceHistoryList({ months, header, navigation }: Props) {
  const styles = useStyles(CardListStyles);
  const sections = buildMonthSections(months);
  return (
    <SectionCards
      sections={sections}
      header={header}
      empty={{ iconName: 'interface-alert-triangle', title: translate('invoices.notInvoices') }}
      onRefresh={renewAnswers}
      keyExtractor={(bill) => String(bill.numeroSequencialFaturaContaCartao)}
      renderHeading={(section) => {
        // The list hands back the general section type. The cast holds because the sections passed
        // above come from buildMonthSections, which adds `title` and `value`.
        const { title, value } = section as MonthSection;
        return (
          <SectionHeading
            style={styles.heading}
            accessibilityLabel={translate('titleAccessibilityLabel', { title })}
            suffix={<Label>{writeMoney(value)}</Label>}
          >
            {title}
          </SectionHeading>
        );
      }}
      renderRow={(bill) => {
        // Account and due date together tell InvoiceDetail which invoice to show first. If the
        // situation's text is blank, the label falls back to the due date without its year:
        // "10/05/2026" gives "Vencimento em 10/05".
        const { numeroContaCartao: cardAccountNumber, dataVencimentoFatura } = bill;
        return (
          <NavigationLine
            label={getStringBillSituation(bill).trim() || `Vencimento em ${dataVencimentoFatura.slice(0, 5)}`}
            description={
              bill.codigoEstadoFatura === InvoiceSituation.OPEN ? translate('invoices.changesDescription') : bill.nomeModalidade
            }
            onPress={() => navigation.push('InvoiceDetail', { cardAccountNumber, dataVencimentoFatura })}
          />
        );
      }}
    />
  );
}
