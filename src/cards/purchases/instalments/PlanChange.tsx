import { KovNavigation, type Navigation } from '@/core/navigation';
import type { Effect } from '@/core/request';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { type Detail, Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { signWithCard } from '../../credential';
import type { EntradaValidacaoSenha6 } from '../../credential/operations';
import { showPage } from '../../pages';
import { type Card, useCard, WithCard } from '../../store';
import { type Parcel, type QuotaQuery, requestParcelList } from './operations';

interface Props {
  navigation: Navigation;
  purchase: QuotaQuery;
  purchaseTitle?: string;
  title: string;
  /** The amount that is added to the invoice, for example "R$ 120,00". */
  amount: string;
  details: Detail[];
  note: string;
  /** The label of the button, and the title of the password sheet. */
  action: string;
  done: string;
  send(entradaValidacaoSenha6: EntradaValidacaoSenha6): Promise<Effect>;
  /** Whether the purchase's instalments are as this change leaves them. */
  isMade(parcels: Parcel[]): boolean;
}

const PURCHASE_SCREENS = ['PurchaseDetails', 'Receit'];

/**
 * Confirms a change to a purchase's instalments. Afterwards the customer returns to the invoice, because the purchase's own
 * screen is outdated.
 */
export function PlanChange(props: Props) {
  const { navigation, purchase, purchaseTitle, title, amount, note, action, done, send, isMade } = props;
  const card = useCard({ cardAccountNumber: purchase.numeroContaCartao });
  const details = [...fact('Compra', purchaseTitle), ...props.details];

  async function confirm(card: Card) {
    const { routes } = navigation.getState();
    const shown = routes.findLastIndex(({ name }) => PURCHASE_SCREENS.includes(name));
    // The result replaces this screen, so the number of screens above the invoice stays the same.
    const showInvoice = () => KovNavigation.navigation?.pop(shown < 0 ? 1 : routes.length - shown);
    const changed = await signWithCard(card, {
      title: `${[action, purchaseTitle].filter(Boolean).join(': ')}, ${amount}`,
      leave: showInvoice,
      send,
      async lookUp() {
        const { codigoAprovacaoTransacao: codAprovacaoTransacao, ...key } = purchase;
        const { valorAntecipacao, listaTransacao = [] } = await requestParcelList({ ...key, codAprovacaoTransacao });
        // Either change leaves nothing that could still be paid early.
        return valorAntecipacao === 0 && isMade(listaTransacao) ? { indicadorEfetivacaoTransacao: 'S' } : undefined;
      },
    });
    const next = { label: 'Ver fatura' };
    if (changed) showPage(navigation, 'FeedbackFlow', { title: done, amount, details, next, onClose: showInvoice });
  }

  return (
    <ScreenContainer header={title} footer={card && <Button label={action} onPress={() => confirm(card)} />}>
      <WithCard params={{ cardAccountNumber: purchase.numeroContaCartao }}>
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
