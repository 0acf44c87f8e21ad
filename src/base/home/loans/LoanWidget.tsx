/*
 * Draws the customer's loans as a row of cards on the home. cardsOf decides which cards there are
 * and puts the placeholder NEW_LOAN where the offer belongs, and the widget picks the component
 * for each entry. Pressing a loan opens its details with the parameters from detailsOf, while the
 * offer leads to the credit bundle. Amounts go through Money.cents before they are formatted.
 */
import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { countOf, isYes, Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { useOpener } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import { useWidgetOpener, type WidgetViewProps } from '@/journeys/widget';
import { cardsOf, detailsOf, NEW_LOAN } from './loans';
import type { Loan, Loans } from './operations';

/** Opens the bundle in which customers take out loans. */
export const credit = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.CREDITO };

/** The customer's loans, and the amount that can still be borrowed. */
export function LoanWidget({ data, navigation }: WidgetViewProps<Loans>) {
  // An unknown limit counts as 0 only for the text of the offer. cardsOf gets the untouched data,
  // because there an unknown limit still allows the offer and 0 next to a loan removes it.
  const limit = data.limites?.valorLimiteDisponivel ?? 0;
  return (
    <CardRow
      data={cardsOf(data)}
      renderCard={(loan) =>
        loan === NEW_LOAN ? <NewLoan limit={limit} navigation={navigation} /> : <LoanCard loan={loan} navigation={navigation} />
      }
    />
  );
}

function LoanCard({ loan, navigation }: { loan: Loan; navigation: Navigation }) {
  const { ColorTextSoft } = useTokens();
  const reais = useReais();
  // May be missing if the details can't be opened. Then the card below gets no press handler.
  const openDetails = useWidgetOpener('LoanDetails', navigation);
  const { textoLinhaCredito, valorTotalFinanciadoContrato, quantidadeParcelaContrato, indicadorProposta } = loan;
  // The money of a proposal may still depend on documents or on other signatures.
  const state = isYes(indicadorProposta) ? 'proposta' : 'financiados';
  return (
    <Card style={{ flexGrow: 1 }} onPress={openDetails && (() => openDetails(detailsOf(loan)))}>
      <Caption color={ColorTextSoft}>{textoLinhaCredito}</Caption>
      <Title>{reais(Money.cents(valorTotalFinanciadoContrato))}</Title>
      <Caption color={ColorTextSoft}>{`${state} em ${countOf(quantidadeParcelaContrato, 'parcela')}`}</Caption>
    </Card>
  );
}

/**
 * With a limit of 0 or an unknown one, the card invites to a simulation instead of naming an
 * amount, and the line below it is left out.
 */
function NewLoan({ limit, navigation }: { limit: number; navigation: Navigation }) {
  const { ColorTextSoft } = useTokens();
  const reais = useReais();
  const openCredit = useOpener(credit, navigation);
  // The inner function keeps the press event from reaching openCredit as an argument.
  return (
    <Card style={{ flexGrow: 1 }} onPress={openCredit && (() => openCredit())}>
      <Caption color={ColorTextSoft}>Novo empréstimo</Caption>
      <Title>{limit > 0 ? reais(Money.cents(limit)) : 'Simule sem compromisso'}</Title>
      {limit > 0 && <Caption color={ColorTextSoft}>disponíveis para você</Caption>}
    </Card>
  );
}
