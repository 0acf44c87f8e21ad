import { HOME_ITEMS_IDS } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { canOpen, useCanOpen } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import { DueCard } from '@/journeys/lists/DueCard';
import { defineWidget, openFromWidget, type WidgetViewProps } from '@/journeys/widget';
import { LoanCard } from '../list/LoanCard';
import { detailsOf } from '../list/list';
import { cardsOf, type Loans, loadLoans, NEW_LOAN } from './loans';

/** Opens the bundle in which customers take out loans. */
const credit = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.CREDITO };

function LoanWidget({ data, navigation }: WidgetViewProps<Loans>) {
  const canOpenLoans = useCanOpen('LoanDetails');
  return (
    <CardRow
      data={cardsOf(data)}
      renderCard={(card) => {
        if (card === NEW_LOAN) return <NewLoan limit={data.limit} navigation={navigation} />;
        const show = () => openFromWidget(screenRecord('LoanDetails', detailsOf(card.loan)), navigation);
        return <LoanCard {...card} onPress={canOpenLoans ? show : undefined} style={filling} />;
      }}
    />
  );
}

function NewLoan({ limit = 0, navigation }: { limit?: number; navigation: Navigation }) {
  const reais = useReais();
  const canBorrow = useCanOpen(credit);
  return (
    <DueCard
      title="Novo empréstimo"
      amount={limit > 0 ? reais(Money.cents(limit)) : 'Consulte seu limite'}
      text={limit > 0 ? 'disponíveis para você' : undefined}
      onPress={canBorrow ? () => void open(credit, navigation) : undefined}
      style={filling}
    />
  );
}

/** All cards are as high as the highest. */
const filling = { flexGrow: 1 };

/** The customer's loans, and the amount that can still be borrowed. */
export const loanWidget = defineWidget<Loans>({
  id: HOME_ITEMS_IDS.LOANS,
  title: 'Empréstimos',
  load: loadLoans,
  // Without loans there would only be an invitation, which makes no sense if the credit bundle isn't on the phone.
  isEmpty: ({ loans, limit }) => !loans.length && !limit && !canOpen(credit),
  view: LoanWidget,
  isRow: true,
});
