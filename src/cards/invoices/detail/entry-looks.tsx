/*
 * Defines three interchangeable looks for the entries of an invoice, each a pair of components for
 * the section heading and the row. InvoiceEntries takes such a pair and draws its list with it, so
 * screens can share the logic and differ in appearance. The row and table looks write bare amounts
 * under a heading that names the currency; the cell look has no heading and therefore writes the
 * currency in each row.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { capitalizeWithExceptions, countOf, inReais, Money } from '@/core/text';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { TabularLine } from '@/design-system/components/line/TabularLine';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { getPurchaseLineTexts, isForeign } from '../model';
import type { EntryRow } from '../model/sections';
import { translate } from '../model/texts';

/**
 * The key is left out because the list uses it itself. `onPress` is absent for entries that can't
 * be opened.
 */
type RowProps = Omit<EntryRow, 'key'> & { onPress?(): void };

/** How the two invoice screens render the entries. */
export interface EntryLook {
  /**
   * Optional: if a look has none, InvoiceEntries passes no heading renderer to the list at all.
   */
  Heading?(props: { title: string }): ReactElement;
  Row(props: RowProps): ReactElement;
}

/** Without a currency sign, since the heading names the currency. */
const bareAmount = ({ entry }: RowProps) => Money.format(Money.cents(entry.valorMovimentoContaCartao));

function CurrencySectionHeader({ title }: { title: string }) {
  const styles = useStyles(EntryStyles);
  const currency = (
    <Caption soft accessibilityLabel="Gastos em reais" style={styles.currency}>
      {translate('currencyBRL')}
    </Caption>
  );
  return (
    <SectionHeading style={useStyles(CardListStyles).heading} suffix={currency}>
      {title}
    </SectionHeading>
  );
}

/**
 * Builds the row from up to four details in two lines. An entry with number 2 and count 3 reads "2
 * de 3"; without a count, or with 0, the instalment is left out, and so are points of 0.
 */
function InstallmentRow(props: RowProps) {
  const { entry, purchase, onPress } = props;
  const {
    numeroParcelaMovimentoCompra: number,
    quantidadeParcelaMovimentoCompra: count,
    quantidadePontoTransacao: points,
  } = entry;
  // Needs the purchase, not just the entry, to tell whether it was made abroad. For domestic
  // purchases, and entries without one, the place in the line stays empty.
  const abroad = purchase && isForeign(purchase) ? getPurchaseLineTexts(purchase, '').subtitle : undefined;
  return (
    <RecordRow
      title={entry.textoMovimentoContaCartao ?? ''}
      amount={bareAmount(props)}
      tone={entry.valorMovimentoContaCartao < 0 ? 'credit' : 'debit'}
      lines={[
        [entry.dataMovimentoContaCartao, count ? `${number} de ${count}` : undefined],
        [points ? countOf(points, 'ponto') : undefined, abroad],
      ]}
      onPress={onPress}
    />
  );
}

/**
 * The column titles use the same `day` and `text` styles as TableRow. Changing the width in one
 * place but not the other would shift the titles away from their columns.
 */
function TableHeading({ title }: { title: string }) {
  const styles = useStyles(EntryStyles);
  return (
    <>
      <SectionHeading style={useStyles(CardListStyles).heading}>{title}</SectionHeading>
      <View style={styles.columns}>
        <Caption soft style={styles.day}>
          Data
        </Caption>
        <Caption soft style={styles.text}>
          Transação
        </Caption>
        <Caption soft>Valor (R$)</Caption>
      </View>
    </>
  );
}

function TableRow(props: RowProps) {
  const styles = useStyles(EntryStyles);
  // Day and text are taken out with shorter names, and `entry` is the remainder. The amount is
  // still read from the complete `props`, because bareAmount expects a whole row.
  const { dataMovimentoContaCartao: day, textoMovimentoContaCartao: text = '', ...entry } = props.entry;
  // A count of 0 or undefined means no instalments. With number 2 and count 3, "Loja" becomes
  // "Loja (2/3)".
  const count = entry.quantidadeParcelaMovimentoCompra;
  return (
    <PressArea accessible onPress={props.onPress} style={styles.tableRow}>
      <Caption soft style={styles.day}>
        {day}
      </Caption>
      <Caption color={styles.strong} style={styles.text}>
        {count ? `${text} (${entry.numeroParcelaMovimentoCompra}/${count})` : text}
      </Caption>
      <Label>{bareAmount(props)}</Label>
    </PressArea>
  );
}

/**
 * Uses the entry's own `textoData` and `tipoCompra` for its second line, with empty strings where
 * they are missing.
 */
const TransactionCell = ({ entry, onPress }: RowProps) => (
  <TabularLine
    label={capitalizeWithExceptions(entry.textoMovimentoContaCartao)}
    value={inReais(entry.valorMovimentoContaCartao)}
    lines={[{ description: entry.textoData ?? '', value: entry.tipoCompra ?? '' }]}
    onPress={onPress}
  />
);

export const asRows: EntryLook = { Heading: CurrencySectionHeader, Row: InstallmentRow };
export const asTable: EntryLook = { Heading: TableHeading, Row: TableRow };
/**
 * No heading here, so the amounts have to carry their currency, which inReais adds.
 */
export const asCells: EntryLook = { Row: TransactionCell };

const EntryStyles = createStyles((tokens) => ({
  currency: { marginRight: 20 },
  columns: { flexDirection: 'row', gap: tokens.SizeSpaceSmall, paddingHorizontal: 20, marginBottom: tokens.SizeSpaceSmall },
  tableRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSmall,
    minHeight: 44,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  day: { width: 84 },
  text: { flex: 1 },
  strong: tokens.ColorTextDefault,
}));
