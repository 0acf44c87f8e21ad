/*
 * Shows the virtual card that arrives in the navigation params, without asking the bank for it
 * again. Continuing completes the task with nothing to save and with `marks: false`, because the
 * mark has been set before this screen opens.
 */
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import type { VirtualCard } from './operations';

/** The virtual card. The previous screen has already completed the task. */
export default function ShowLumenoE(props: TaskProps<{ virtualCard: VirtualCard }>) {
  const task = useTask(props);
  // The caller must pass `virtualCard`, since taking it apart fails without one.
  const { nomeModalidade, nomePortador, numeroFinalCartao, valorLimite, diaVencimentoFatura } = task.params.virtualCard;
  const details = [
    { label: 'Cartão', value: nomeModalidade },
    { label: 'Nome', value: nomePortador },
    { label: 'Final', value: numeroFinalCartao },
    { label: 'Limite', value: inReais(valorLimite) },
    ...fact('Vencimento', Boolean(diaVencimentoFatura) && `Todo dia ${diaVencimentoFatura}`),
  ];
  return (
    <TaskScreen
      task={task}
      title="Seu cartão virtual"
      footer={<Button label="Continuar" onPress={() => void task.complete(undefined, { marks: false })} />}
    >
      <Details details={details} />
      <Note>O número completo e o código de segurança ficam em Cartões, depois que você entrar com sua senha.</Note>
    </TaskScreen>
  );
}
