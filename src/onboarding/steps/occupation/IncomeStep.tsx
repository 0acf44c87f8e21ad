/*
 * Asks for the monthly income and starts from the amount that the bank has registered. If the
 * lookup yields nothing, an empty object takes its place and the form opens with a blank field. A
 * registered income of 0 leaves the field blank too.
 */
import { optional, useAskedOnce } from '@/core/query';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { IncomeField } from './IncomeField';
import { requestIncome, saveIncome } from './operations';

export default function IncomeStep(props: TaskProps) {
  const task = useTask(props);
  const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
  // The registered income only fills in the field.
  const query = useAskedOnce(async () => (await optional(requestIncome(ids))) ?? {});
  // `marks` is true only when this screen runs as the income task itself. Under another job code
  // the amount is saved without it.
  const save = (valorRenda: number) =>
    task.save(saveIncome, { ...ids, valorRenda }, { marks: task.jobCode === TASKS.INCOME.code });
  return (
    <LoadedStep task={task} query={query}>
      {({ renda }: { renda?: number }) => (
        <FormStep
          task={task}
          title="Qual é a sua renda?"
          text="Some tudo o que você recebe por mês."
          onSubmit={(values) => save(Number(values.renda))}
        >
          <IncomeField initialValue={renda || undefined} />
        </FormStep>
      )}
    </LoadedStep>
  );
}
