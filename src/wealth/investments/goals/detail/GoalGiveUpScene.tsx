/*
 * Asks for confirmation before a goal is closed, then closes its contract at the bank. The goal
 * comes whole through the route, so the card can be drawn without loading. After a confirmed
 * closing the customer is taken back past the detail screen, whose goal is no longer open.
 */
import type { ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { backBefore } from '@/journeys/flow/backBefore';
import { order } from '@/journeys/order/order';
import { listClientGoals, STILL_OPEN } from '../../plan/contracts/operations';
import { GoalCard } from '../GoalCard';
import { type Goal, keyOf } from '../goal';
import { closeContract } from '../operations';

export default function GoalGiveUpScene({ navigation, route }: ScreenProps<{ goal: Goal }>) {
  const { goal } = route.params;

  async function giveUp() {
    const done = await order({
      // Only the contract code is sent, although the goal in the params carries all its details.
      send: () => closeContract(keyOf(goal)),
      repeatable: true,
      // Finds out from the list of contracts whether the closing took effect when its answer is
      // missing.
      lookUp: async () => {
        const { codigoContratoAssessoriaInvestimento: code } = goal;
        const contract = (await listClientGoals()).find((each) => each.codigoContratoAssessoriaInvestimento === code);
        // A contract with any other closing date counts as closed. One that is still open, or
        // isn't in the list at all, gives undefined and so doesn't confirm anything.
        return contract?.dataEncerramentoContrato === STILL_OPEN ? undefined : contract;
      },
    });
    // Without a result the customer stays here, and no success is announced.
    if (!done) return;
    backBefore(navigation, 'GoalDetailScene');
    showToast({ message: 'Objetivo encerrado.' });
  }

  return (
    <ScreenContainer header="Desistir do objetivo" footer={<Button label="Encerrar objetivo" kind="critical" onPress={giveUp} />}>
      <Title>Quer mesmo encerrar este objetivo?</Title>
      <Paragraph>
        Ele sai da sua lista e não pode ser reaberto. Nada é resgatado: o que você investiu continua rendendo na sua carteira.
      </Paragraph>
      <GoalCard goal={goal} />
    </ScreenContainer>
  );
}
