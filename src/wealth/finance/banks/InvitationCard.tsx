import type { Navigation } from '@/core/navigation';
import { changeAnswer, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { defineMark } from '@/journeys/task/mark';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import type { Scope } from '../frame/FinanceScreen';
import { linkBank } from './ways';

const dismissed = defineMark('BANKS_FS', 'INFOCARD_OTHER_BANKS', 'true');

function dismiss() {
  changeAnswer(dismissed.isSet, undefined, () => true);
  void dismissed.set();
}

/** Invites customers with only one bank to add others. They can close it. */
export function InvitationCard({
  banks,
  hasWarned,
  navigation,
}: Pick<Scope, 'banks' | 'hasWarned'> & { navigation: Navigation }) {
  const { data: isDismissed } = useAnswer(dismissed.isSet);
  if (isDismissed !== false || banks.length !== 1 || hasWarned || KovUser.isBrotal()) return null;
  return (
    <KovInfoCard
      icon="lightbulb"
      title="Quer ver outros bancos aqui?"
      description="Inicie a vinculação por aqui mesmo, é rápido, fácil e gratuito!"
      buttonLabel="Vamos lá"
      buttonAction={() => linkBank(navigation)}
      onCloseAction={dismiss}
      style={{ margin: 0, marginHorizontal: 0, marginVertical: 0 }}
    />
  );
}
