/*
 * Asks for the applicant's occupation, with each answer deciding which questions follow. The bank
 * names the fields of the task, and the rules in `./occupation` combine them with the draft: the
 * profession opens the nature, and the nature decides about the rest. The choices and the starting
 * year live in the draft, while the income stays in the form's values and joins them on submit.
 */
import { useState } from 'react';
import { orFailure, useAskedOnce } from '@/core/query';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { ListField } from '@/journeys/asking/ListField';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import type { TaskField } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { useDraft } from '../form/useDraft';
import { IncomeField } from './IncomeField';
import {
  FIELDS,
  hasDetails,
  hasEmployer,
  hasPosition,
  NO_OCCUPATION_YET,
  occupationError,
  orNoPosition,
  toOccupation,
  withProfession,
  yearError,
} from './occupation';
import { listEmployerTypes, listNatures, listPositions, listProfessions, saveOccupation } from './operations';

/**
 * The form needs the field names to decide what to ask. If there are none, the empty list leaves
 * only profession, nature and employer.
 */
export default function OccupationStep(props: TaskProps) {
  const task = useTask(props);
  // Load the fields here, because the summary can also open this screen directly.
  const query = useAskedOnce(async () => (await OnboardingJobManager.listMetadata(TASKS.OCCUPATION.code)) ?? []);
  return (
    <LoadedStep task={task} query={query}>
      {(fields) => <Form task={task} fields={fields} />}
    </LoadedStep>
  );
}

function Form({ task, fields }: { task: OpeningTask; fields: TaskField[] }) {
  const { draft, change, typed, chosen } = useDraft(NO_OCCUPATION_YET);
  // The latest failure to list the positions. It is kept in state because the list is loaded
  // outside rendering, and a later success clears it.
  const [unlisted, setUnlisted] = useState<Error>();
  useErrorAlert(unlisted);
  // A field is found by a word in its name, not by its code: "Renda mensal" matches /renda/i.
  // Until the nature is chosen, and for students, all three stay undefined and their questions are
  // left out.
  const [position, income, since] = [FIELDS.position, FIELDS.income, FIELDS.since].map((name) =>
    hasDetails(draft) ? fields.find(({ nomeCampo = '' }) => name.test(nomeCampo)) : undefined,
  );

  /** If the positions can't be listed, the applicant reads why, and can still choose to have none. */
  async function loadPositions() {
    // `orFailure` hands the failure over as a value instead of throwing it. The list therefore
    // still gets its options, which without data are just "Sem cargo".
    const { data = [], failure } = await orFailure(listPositions({ codigoNaturezaOcupacao: Number(draft.nature) }));
    setUnlisted(failure);
    return orNoPosition(data);
  }

  function submit({ renda }: Values) {
    // The position is demanded only if the bank has a field for it. Otherwise the applicant would
    // be stopped by a question that isn't on the screen.
    const error = occupationError(draft, task.client.productCode, Boolean(position));
    if (error) return KovAlert.alert(error);
    const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
    // Without an income field the amount stays undefined, where `Number(undefined)` would give
    // NaN.
    void task.save(saveOccupation, { ...ids, ...toOccupation(draft, income && Number(renda)) });
  }

  // `of` names the choice that a list depends on: the natures follow the profession, and the
  // positions follow the nature. Another nature clears employer and position, which belonged to
  // the old one, while choosing the same nature again keeps them. The label is stored as well,
  // because the rules recognise self-employed and retired people by it.
  return (
    <FormStep task={task} title="O que você faz?" onSubmit={submit}>
      <ListField
        {...chosen('profession')}
        label="Profissão"
        searchHint="Pesquise sua profissão"
        load={() => listProfessions()}
        onSelect={(profession) => change(withProfession(draft, profession))}
      />
      {draft.profession !== '' && (
        <ListField
          {...chosen('nature')}
          label="Natureza da ocupação"
          of={draft.profession}
          load={() => listNatures({ codigoOcupacao: Number(draft.profession) })}
          onSelect={(nature) => nature !== draft.nature && change({ nature, employer: '', position: '' })}
          onOption={({ label }) => change({ natureName: label })}
        />
      )}
      {hasEmployer(draft) && <ListField {...chosen('employer')} label="Tipo de empregador" load={() => listEmployerTypes()} />}
      {position && hasPosition(draft) && (
        <ListField {...chosen('position')} label={position.nomeCampo ?? ''} of={draft.nature} load={loadPositions} />
      )}
      {income && <IncomeField label={income.nomeCampo} />}
      {since && (
        <TextField
          {...typed('since')}
          label={since.nomeCampo ?? ''}
          type="digits"
          required
          maxLength={4}
          customValidation={yearError}
        />
      )}
    </FormStep>
  );
}
