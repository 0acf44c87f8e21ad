/*
 * Lets the applicant choose one kind of income proof from the bank's list and saves the choice as
 * part of completing the task. The form is built from the loaded list, so it can't be submitted
 * before the kinds are known.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { useTaskQuery } from '../form/useTaskQuery';
import { listIncomeProofs, saveIncomeProof } from './operations';

/** Which paper proves the income. Its picture is taken with the other documents. */
export default function IncomeProofStep(props: TaskProps) {
  const task = useTask(props);
  const query = useTaskQuery(task, 'proofs', () => listIncomeProofs());
  const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
  // The form gives the chosen id as text, so "3" is sent as the number 3. The request is passed as
  // a function, which leaves it to `task.complete` to start it.
  const save = (kind: string) => task.complete(() => saveIncomeProof({ ...ids, codigoTipoComprovanteRenda: Number(kind) }));
  return (
    <LoadedStep task={task} query={query}>
      {(kinds) => (
        <FormStep
          task={task}
          title="Como você comprova sua renda?"
          onSubmit={({ occupationDocument }) => save(occupationDocument)}
        >
          <RadioButtonGroup name="occupationDocument" accessibilityLabel="Comprovantes" required options={kinds} />
        </FormStep>
      )}
    </LoadedStep>
  );
}
