import { KovNavigation, type Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import type { Effect } from '@/journeys/order/effect';
import { type Detail, Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { signWithCard } from '../../credential';
import type { EntradaValidacaoSenha6 } from '../../credential/operations';
import { showPage } from '../../pages';
import { type Card, useCard, WithCard } from '../../store';

interface Props {
  navigation: Navigation;
  cardAccountNumber: number;
  title: string;
  /** The amount that is added to the invoice, for example "R$ 120,00". */
  amount: string;
  details: Detail[];
  note: string;
  /** The label of the button, and the title of the password sheet. */
  action: string;
  done: string;
  /** Identifies the order, so that an unconfirmed one isn't sent again. */
  id: string;
  send(entradaValidacaoSenha6: EntradaValidacaoSenha6): Promise<Effect>;
}

const PURCHASE_SCREENS = ['PurchaseDetails', 'Receit'];

/**
 * Confirms a change to a purchase's instalments. Afterwards the customer returns to the invoice, because the purchase's own
 * screen is outdated.
 */
export function PlanChange({ navigation, cardAccountNumber, title, amount, details, note, action, done, id, send }: Props) {
  const card = useCard({ cardAccountNumber });

  async function confirm(card: Card) {
    const changed = await signWithCard(card, {
      title: action,
      text: amount,
      id: () => id,
      send,
    });
    if (!changed) return;
    const { routes } = navigation.getState();
    const purchase = routes.findLastIndex(({ name }) => PURCHASE_SCREENS.includes(name));
    // The result replaces this screen, so the number of screens above the invoice stays the same.
    const onClose = () => KovNavigation.navigation?.pop(purchase < 0 ? 1 : routes.length - purchase);
    showPage(navigation, 'FeedbackFlow', { title: done, amount, details, onClose });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title={title} />}
      footer={card && <Button label={action} onPress={() => confirm(card)} />}
    >
      <WithCard params={{ cardAccountNumber }}>
        {() => (
          <>
            <Title size="display">{amount}</Title>
            <Details details={details} />
            <Note>{note}</Note>
          </>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
