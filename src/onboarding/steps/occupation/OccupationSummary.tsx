/*
 * Shows the occupation that the bank has registered, to be confirmed or changed. Confirming
 * completes the task without sending the details again. Changing opens `OccupationStep`, and
 * `LoadedStep` receives the same action under another label.
 */
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { requestIncome } from './operations';

export default function OccupationSummary(props: TaskProps) {
  const task = useTask(props);
  const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
  // Read through `useAnswer`, so that `renewAnswers` can refresh the summary after a correction.
  const query = useAnswer(requestIncome, ids);
  const editOccupation = { label: 'Alterar', onPress: () => task.navigate('OccupationStep') };
  // An unknown income differs from none: undefined passes false to `fact`, while 0 is shown as
  // "Sem renda".
  return (
    <LoadedStep task={task} query={query} instead={{ ...editOccupation, label: 'Informar a ocupação' }}>
      {({ profissao, renda, referencia }) => (
        <FormStep
          task={task}
          title="Confira sua ocupação"
          button="Confirmar"
          other={editOccupation}
          onSubmit={() => task.complete()}
        >
          <Details
            details={[
              ...fact('Profissão', profissao),
              ...fact('Renda mensal', renda !== undefined && (Money.cents(renda) > 0 ? inReais(renda) : 'Sem renda')),
              ...fact('Mês de referência', referencia),
            ]}
          />
        </FormStep>
      )}
    </LoadedStep>
  );
}
