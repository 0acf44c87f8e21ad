/*
 * Shows a short list of recent recipients with a link to the full one. A failed load becomes a
 * line that can be pressed to retry, so the rest of the page stays usable. Pressing a recipient
 * starts a new lookup through payRecent, which reports back through the callbacks in the props.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { retry } from '@/journeys/task/retry';
import type { PixDraft } from '../../draft';
import type { PayeeParams } from '../goOn';
import { payeeOfRecent } from './known';
import { PayeeLine } from './PayeeLine';
import { payRecent } from './payAgain';
import { idOf, loadRecentPayees } from './recents';

/**
 * Used for the request and again for the slice, so a longer answer still shows no more than five
 * rows.
 */
const ROWS = 5;

interface Props {
  navigation: Navigation;
  /**
   * Passed on to the full list, and not used for payments started from these rows.
   */
  params: PayeeParams;
  /**
   * Reaches payRecent with the two callbacks as the rest object. A safeMode inside params has no
   * effect on that lookup.
   */
  safeMode?: boolean;
  onPayment(draft: PixDraft): void;
  goToKey(): void;
}

/** The latest recipients, below the field for the key. */
export function RecentPayees({ navigation, params, ...way }: Props) {
  const { data, error, refetch } = useAnswer(loadRecentPayees, ROWS);
  if (error) {
    const { label, onPress } = retry(error, refetch);
    return (
      <CardRows>
        <NavigationLine
          chevron={false}
          label="Não foi possível carregar os últimos Pix"
          description={label}
          prefixIconProps={{ name: 'ui-update' }}
          onPress={onPress}
        />
      </CardRows>
    );
  }
  // No error and no data means there is no answer yet, so nothing is drawn. This has to come
  // before the check for an empty list, which reads data.length.
  if (!data) return null;
  if (data.length === 0) {
    return <Message iconName="fin-pix" title="Você ainda não possui transferências recentes salvas no Pix." />;
  }
  return (
    <>
      <SectionHeading accessibilityLabel="Recentes" accessibilityHint="Contatos com quem fez transferência recente">
        RECENTES
      </SectionHeading>
      <CardRows>
        {data.slice(0, ROWS).map((recent) => (
          <PayeeLine key={idOf(recent)} payee={payeeOfRecent(recent)} onPress={() => void payRecent(recent, way)} />
        ))}
        <NavigationLine
          label="Acessar todos"
          accessibilityHint="Acessar todas chaves recentes"
          onPress={() => navigation.navigate('PixRecentPayments', params)}
        />
      </CardRows>
    </>
  );
}
