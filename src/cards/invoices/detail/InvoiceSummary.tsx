/*
 * Shows the card at the top of an invoice: the card's modality, a tag for the situation, the total
 * and a column of facts. The situation comes from the invoice in the list, while the amounts come
 * from the separately loaded summary. What is still owed is decided by the same rule that shows
 * the pay button, so the two can't disagree.
 */
import { View } from 'react-native';
import { GAP, isYes, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Tag, type TagPropsType } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { fact } from '@/journeys/pages/Details';
import {
  type Bill,
  type BillSummary,
  CARRIED_ON,
  CARRIED_ON_TEXT,
  centsOf,
  showPayButton,
  situationOf,
  totalsOf,
} from '../model';

/**
 * Keyed by the situation text from situationOf. A situation that isn't listed yields undefined,
 * and the card is then drawn without a tag.
 */
const tags: Record<string, Pick<TagPropsType, 'label' | 'type'> | undefined> = {
  ABERTA: { label: 'Aberta', type: 'status' },
  FUTURA: { label: 'Futura', type: 'archived' },
  FECHADA: { label: 'Fechada', type: 'highlight' },
  VENCIDA: { label: 'Vencida', type: 'critical' },
  'PGTO ABAIXO MIN': { label: 'Paga abaixo do mínimo', type: 'critical' },
  'PGTO EM PROC': { label: 'Pagamento em processamento', type: 'highlight' },
  'PGTO PARCIAL': { label: 'Paga parcialmente', type: 'highlight' },
  'PGTO TOTAL': { label: 'Paga', type: 'success' },
  PAGA: { label: 'Paga', type: 'success' },
  [CARRIED_ON]: { label: CARRIED_ON_TEXT, type: 'archived' },
};

export function InvoiceSummary({ bill, summary }: { bill: Bill; summary: BillSummary }) {
  const styles = useStyles(InvoiceSummaryStyles);
  const situation = situationOf(bill);
  const tag = tags[situation];
  // Missing and zero differ here: undefined is shown as GAP, whereas 0 is written as an amount.
  const total = summary.valorSaldoFaturaContaCartao;
  // Zero is treated like a missing amount, so a payment of 0 passes undefined to `fact` instead of
  // a written zero.
  const amount = (reais?: number) => (reais ? writeMoney(centsOf(reais)) : undefined);
  const isOwed = showPayButton(bill, summary);
  // The array's order is the order on the card, and each label doubles as React key, so labels
  // must stay unique. "Falta pagar" needs both a debt and an earlier payment: if nothing of R$
  // 500,00 has been paid, the total already says it; after R$ 200,00 the rest is worth a line.
  const facts = [
    ...fact('Vencimento', summary.dataVencimentoFatura),
    // Of an invoice whose rest is part of the next one, the bank only tells the minimum of what was paid.
    ...fact('Pagamento mínimo', situation !== CARRIED_ON && amount(summary.valorPagamentoMinimoFatura)),
    ...fact('Valor pago', amount(summary.valorPagamentoFatura)),
    ...fact('Falta pagar', isOwed && Boolean(summary.valorPagamentoFatura) && writeMoney(totalsOf(summary).totalBalance)),
    ...fact('Pagamento agendado', amount(summary.valorPagamentoAgendado)),
    ...fact('Débito automático', isOwed && isYes(summary.indicadorDebitoContaCorrente) && 'Ativado'),
    ...fact('Fatura anterior', amount(summary.valorSaldoAnteriorFatura)),
  ];
  return (
    <Card contentStyle={styles.card}>
      <View style={styles.row}>
        <Caption preventOverflow soft>
          {bill.nomeModalidade}
        </Caption>
        {tag && <Tag light iconName="" {...tag} />}
      </View>
      <Title size="display" style={styles.amount}>
        {total === undefined ? GAP : writeMoney(centsOf(total))}
      </Title>
      {facts.map((each) => (
        <View key={each.label}>
          <Divider />
          <SimpleLine {...each} />
        </View>
      ))}
    </Card>
  );
}

const InvoiceSummaryStyles = createStyles((tokens) => ({
  card: { gap: 0, paddingBottom: tokens.SizeSpaceSmall },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: tokens.SizeSpaceXsmall,
  },
  amount: { marginTop: tokens.SizeSpaceXsmall, marginBottom: tokens.SizeSpaceRegular },
}));
