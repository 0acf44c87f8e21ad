import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { countOf, isYes, Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useReais } from '@/journeys/amounts/amounts';
import { useCanOpen } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import { openFromWidget, type WidgetViewProps } from '@/journeys/widget';
import { cardsOf, detailsOf, type ListedLoan, type Loans, NEW_LOAN } from './loans';

/** Opens the bundle in which customers take out loans. */
export const credit = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.CREDITO };

/** The customer's loans, and the amount that can still be borrowed. */
export function LoanWidget({ data, navigation }: WidgetViewProps<Loans>) {
  return (
    <CardRow
      data={cardsOf(data)}
      renderCard={(loan) =>
        loan === NEW_LOAN ? (
          <NewLoan limit={data.limit} navigation={navigation} />
        ) : (
          <LoanCard loan={loan} navigation={navigation} />
        )
      }
    />
  );
}

function LoanCard({ loan, navigation }: { loan: ListedLoan; navigation: Navigation }) {
  const reais = useReais();
  const details = screenRecord('LoanDetails', detailsOf(loan));
  const canOpen = useCanOpen(details);
  const { textoLinhaCredito, valorTotalFinanciadoContrato, quantidadeParcelaContrato, indicadorProposta, overdue } = loan;
  // The money of a proposal may still depend on documents or on other signatures.
  const state = isYes(indicadorProposta) ? 'proposta' : 'financiados';
  return (
    <Card style={{ flexGrow: 1 }} onPress={canOpen ? () => openFromWidget(details, navigation) : undefined}>
      {overdue > 0 && (
        <Tag light type="critical" label={countOf(overdue, 'parcela vencida', 'parcelas vencidas')} style={{ marginBottom: 8 }} />
      )}
      <Caption soft>{textoLinhaCredito}</Caption>
      <Title>{reais(Money.cents(valorTotalFinanciadoContrato))}</Title>
      <Caption soft>{`${state} em ${countOf(quantidadeParcelaContrato, 'parcela')}`}</Caption>
    </Card>
  );
}

function NewLoan({ limit = 0, navigation }: { limit?: number; navigation: Navigation }) {
  const reais = useReais();
  const canOpen = useCanOpen(credit);
  return (
    <Card style={{ flexGrow: 1 }} onPress={canOpen ? () => void open(credit, navigation) : undefined}>
      <Caption soft>Novo empréstimo</Caption>
      <Title starts={false}>{limit > 0 ? reais(Money.cents(limit)) : 'Consulte seu limite'}</Title>
      {limit > 0 && <Caption soft>disponíveis para você</Caption>}
    </Card>
  );
}
