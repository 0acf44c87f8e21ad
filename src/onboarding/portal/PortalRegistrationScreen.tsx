/*
 * Asks where and under which number the company was registered, and saves both together with the
 * identity of the task. The two answers share one draft, which the fields fill and the submit
 * handler reads.
 */
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { type TaskProps, useTask } from '../core/useTask';
import { FormStep } from '../steps/form/FormStep';
import { useDraft } from '../steps/form/useDraft';
import { listStates, saveRegistration } from './operations';

export default function PortalRegistrationScreen(props: TaskProps) {
  const task = useTask(props);
  // Both answers are kept as text. On submit a state of '35' becomes the number 35, while the
  // registration number stays text, so its leading zeros survive.
  const { draft, typed, chosen } = useDraft({ codigoUf: '', numeroRegistro: '' });
  const { codigoUf, numeroRegistro } = draft;
  return (
    <FormStep
      task={task}
      title="Onde a empresa foi registrada?"
      text="Os dados estão no contrato social."
      onSubmit={() => task.save(saveRegistration, { ...task.identity, codigoUf: Number(codigoUf), numeroRegistro })}
    >
      <ListField {...chosen('codigoUf')} label="Estado da junta comercial" required load={() => listStates()} />
      <TextField {...typed('numeroRegistro')} label="Número do registro" type="digits" maxLength={11} required />
    </FormStep>
  );
}
