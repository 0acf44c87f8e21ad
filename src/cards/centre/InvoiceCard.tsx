/*
 * Draws a panel with the amount of an invoice, a tag for its due date, a button to the invoice
 * and, if it can be worked out, the available limit. The bank describes the last invoice and the
 * one to pay next in separate fields, so the component first settles which due date belongs to the
 * amount shown. Label and colour of the tag both follow from that decision.
 */
import { View } from 'react-native';
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { Card as Panel } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';
import { Button } from '@/design-system/components/press/Button';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { paramsOf, trackCentre } from '../options';
import { LimitBar } from '../pages';
import { type Card, isInArrears } from '../store';
import { dueLabel } from './dueLabel';

/** The next invoice to pay, and the available limit. */
export function InvoiceCard({ card, navigation }: { card: Card; navigation: Navigation }) {
  const styles = useStyles(InvoiceCardStyles);
  const reais = useReais();
  const invoice = card.infoFatura;
  const total = Money.cents(card.valorLimiteCartao);
  const used = Money.cents(card.valorLimiteUtilizado);
  // The bank's own figure wins, even a zero, because `??` passes over missing values only.
  // Otherwise a limit of R$ 1.000,00 with R$ 235,40 used gives R$ 764,60. If either part is
  // missing too, the limit bar is left out.
  const available =
    Money.cents(card.valorLimiteDisponivel) ?? (total !== undefined && used !== undefined ? Money.minus(total, used) : undefined);
  // The two sources are compared as text. If the last invoice was due on 2026-05-10, its `date` is
  // "10/05": a bank text with "10/05" in it means the same invoice, and our label with the days
  // left is used. "Vence em 10/06" means a later one, and is shown as it is.
  const dayText = invoice?.descricaoDiaVencimentoFatura;
  const last = dueLabel(card.dataVencimentoUltimaFatura);
  // The last invoice may have been paid already. Then the amount, and the bank's text, are those of the next one.
  const due = !dayText || (last && dayText.includes(last.date)) ? last : undefined;
  const label = due?.label ?? dayText;
  // The order matters: an open invoice is still critical if it is due today or the card is in
  // arrears.
  const tag = due?.isToday || isInArrears(card) ? 'critical' : invoice?.codigoEstadoFatura === 'ABERTA' ? 'status' : 'highlight';
  const screen = FeatureFlag.isFeatureEnabledRuleException('USE_INVOICE_APP_LUMENO') ? 'Invoice' : 'InvoiceDetail';

  function openInvoice() {
    trackCentre('VER_FATURA');
    navigation.navigate(screen, paramsOf(card));
  }

  return (
    <Panel contentStyle={styles.panel}>
      <View style={styles.invoice}>
        <View style={styles.row}>
          <Caption soft>{invoice?.descricaoVencimentoFatura ?? 'Fatura'}</Caption>
          {label ? <Tag light label={label} type={tag} iconName="" /> : null}
        </View>
        {invoice?.valorSaldoFatura ? (
          <Title size="display">{reais(Money.cents(invoice.valorSaldoFatura))}</Title>
        ) : (
          <Paragraph>Valor ainda não disponível</Paragraph>
        )}
      </View>
      <Button label="Ver fatura" onPress={openInvoice} />
      {available !== undefined && (
        <>
          <Divider />
          <LimitBar total={total} used={used} available={available} />
        </>
      )}
    </Panel>
  );
}

const InvoiceCardStyles = createStyles((tokens) => ({
  panel: { gap: tokens.SizeSpaceRegular },
  invoice: { gap: tokens.SizeSpaceXsmall },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
}));
