/*
 * Unlocks a card that has arrived, using the number that the customer types. The form hands that
 * number to `task.save` together with `unlock`, which sends it. The other button completes the
 * task without unlocking anything, for customers who are still waiting for the card.
 */
import type { KovError } from '@/core/errors';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { ALREADY_UNLOCKED, requestCreditCardUnlock } from './operations';

export default function CreditCardUnlockStep(props: TaskProps) {
  const task = useTask(props);

  // Spaces and other separators are dropped, so "1234 5678" is sent as "12345678". The request
  // carries the job code of the task itself, and it is saved with `marks: false`.
  const unlock = (typed: string) =>
    requestCreditCardUnlock({
      numeroProtocoloSolicitacao: task.client.protocol,
      codigoCliente: task.client.mci,
      numeroPlastico: onlyDigits(typed),
      numeroVerificadorValidadeCartaoIdentificado: 0,
      codigoTarefaSolicitacao: task.jobCode,
    }).catch((error: KovError) => {
      // A card that is already unlocked counts as a success, so a repeated attempt doesn't hold
      // the customer here. Other errors are thrown on to `task.save`.
      if (error.errorCode !== ALREADY_UNLOCKED) throw error;
    });

  return (
    <TaskScreen
      task={task}
      title="Seu cartão já chegou?"
      text="Digite o número dele para desbloquear."
      footer={
        <>
          <Button label="Desbloquear" onPressFormBehavior="submit" />
          <Button label="Ainda não chegou" kind="transparent" onPress={() => void task.complete()} />
        </>
      }
    >
      <ScreenForm onSubmit={({ CREDIT_CARD_NUMBER }) => void task.save(unlock, CREDIT_CARD_NUMBER, { marks: false })}>
        <TextField name="CREDIT_CARD_NUMBER" label="Número do cartão" type="creditCard" required />
      </ScreenForm>
    </TaskScreen>
  );
}
