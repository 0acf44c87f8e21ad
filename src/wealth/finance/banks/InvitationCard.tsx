/*
 * Invites customers with a single bank to link another one, until they close the card. `dismiss`
 * overwrites the answer of the query that the card reads, which hides it at once, and sets a mark
 * that `isWanted` checks later.
 */
import type { Navigation } from '@/core/navigation';
import { changeAnswer, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { defineMark } from '@/journeys/task/mark';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import type { Scope } from '../frame/FinanceScreen';
import { INFOCARD_TYPE, mustPresentStatementItem } from './operations';
import { linkBank } from './ways';

const dismissed = defineMark('BANKS_FS', INFOCARD_TYPE, 'true');

/**
 * The mark is checked first, so the server isn't asked again once the card has been closed.
 */
const isWanted = async () => !(await dismissed.isSet()) && mustPresentStatementItem({ codigoTipoItem: INFOCARD_TYPE });

function dismiss() {
  changeAnswer(isWanted, undefined, () => false);
  void dismissed.set();
}

/** Invites customers with only one bank to add others. They can close it. */
export function InvitationCard({
  banks,
  hasWarned,
  navigation,
}: Pick<Scope, 'banks' | 'hasWarned'> & { navigation: Navigation }) {
  // Used twice: it holds back the query, and it hides the card even if an earlier answer was true,
  // for example after a second bank was linked.
  const enabled = banks.length === 1 && !hasWarned && !KovUser.isBrotal();
  const { data: isShown } = useAnswer(isWanted, undefined, { enabled });
  if (!enabled || !isShown) return null;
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
