import { BUNDLES, closeBundles, frontBundle } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { inPilot } from '@/core/features';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useCanOpen } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { AccountOrigin, DATES, SCREEN_NAMES } from '../../shared/tables';
import { isPaidBy, type PixDraft } from '../draft';
import { FavouriteRow } from '../payee/FavouriteRow';
import type { Receipt } from './receiptsOf';

interface Props {
  draft: PixDraft;
  /** All but the main one. */
  receipts: Receipt[];
  state: number;
  navigation: Navigation;
}

/** Actions that are possible after a payment. */
export function ResultRows({ draft, receipts, state, navigation }: Props) {
  // Only a payment that has left the account or was charged to a card has an entry. With a loan, the instalments have.
  // The finance manager leaves out savings beside a current account.
  const isFromSavings = Boolean(draft.source?.variation) && !KovUser.isContaPoupanca();
  const hasEntry = state === states.PAGO.code && !isPaidBy(draft, AccountOrigin.CDC) && !isFromSavings;
  // The safe mode has neither favourites nor the finance manager.
  const { safeMode } = draft;
  // The bank doesn't always tell the key behind a code.
  const canBeSaved = Boolean(draft.payee.key || draft.payee.account);
  const params = {
    date: DateUtil.format(draft.date, DATES.BASE_DATE),
    value: Money.reais(draft.card?.total ?? draft.amount),
    // The finance manager opens above this screen, and has to be closed when the customer has finished there.
    callback: () => closeBundles((bundle) => bundle === frontBundle() && bundle.name === BUNDLES.INVESTIMENTO),
  };
  const category = { ...screenRecord(SCREEN_NAMES.FINANCES_CATEGORY, params), targetBundle: BUNDLES.INVESTIMENTO };
  const canClassify = useCanOpen(category) && hasEntry && !safeMode;
  return (
    <CardRows>
      {receipts.map(({ label, iconName, open }) => (
        <NavigationLine key={label} label={label} prefixIconProps={{ name: iconName }} onPress={open} />
      ))}
      {!safeMode && inPilot('PIX_FAVORITOS') && canBeSaved && <FavouriteRow payee={draft.payee} />}
      {canClassify && (
        <NavigationLine
          label="Classifique este pagamento"
          description="Clique aqui para organizar seus gastos"
          prefixIconProps={{ name: 'navigation-show-more-horizontal' }}
          onPress={() => void open(category, navigation)}
        />
      )}
    </CardRows>
  );
}
