/*
 * Shows one scheduled entry from two sources that arrive as route parameters: the details that the
 * bank has answered and the entry as the list had it. The list decides the kind, the direction of
 * the money and whether the cancel button appears, while the details supply the amount and the
 * facts.
 */
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { Details } from '@/journeys/pages/Details';
import { KovButton } from '@/ui-kit/basics/KovButton';
import { centsOf } from '../record/entry';
import type { WireFutureEntry } from '../record/types';
import { keyLine, scheduleFacts } from './facts';
import { detailsType, KINDS, type Kind, mayCancel } from './kinds';
import type { ScheduleDetail } from './operations';
import { cancelSchedule } from './schedule';

/** Details of a scheduled entry, which can be cancelled here. */
export default function ReleaseDetails({
  navigation,
  route,
}: ScreenProps<{ request: ScheduleDetail; statement: WireFutureEntry }>) {
  const { request, statement } = route.params;
  // The cast holds because `futureReleaseDetails` only navigates here after it has found a kind
  // for this same entry. Without one, reading the title would throw.
  const kind = detailsType(statement) as Kind;
  // The details may leave out whether the amount is a debit. The list never does.
  const isOwed = centsOf(statement.valor) < 0;

  // Going back is left to `cancelSchedule`, so the screen stays open if the customer decides to
  // keep the entry.
  const cancel = () => void cancelSchedule(statement, request, navigation.goBack);
  return (
    <ScreenContainer
      header={KINDS[kind].title}
      footer={
        mayCancel(statement) && <KovButton full transparentSecondary topBorder title="CANCELAR AGENDAMENTO" onPress={cancel} />
      }
    >
      <AmountHead
        amount={writeOfAccount(Money.abs(centsOf(request.valor)))}
        text={[isOwed ? 'Valor a pagar' : 'Valor a receber', keyLine(request)].filter(Boolean).join(' · ')}
      />
      <Details details={[{ label: 'Lançamento', value: statement.textoHistorico }, ...scheduleFacts(request, kind)]} />
    </ScreenContainer>
  );
}
