import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ParameterConstants } from '../../core/codes';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { YES_OR_NO } from '../form/options';
import { useDraft } from '../form/useDraft';
import { OriginFields } from './OriginFields';
import {
  type BasicData,
  findAdditionalDomain,
  listCourses,
  listGenders,
  listMaritalStatus,
  listSchooling,
  loadUserData,
  saveBasicData,
} from './operations';
import {
  type Asked,
  asksRegime,
  asksUnion,
  FIELD,
  marriedIn,
  personalDataError,
  personalDraft,
  toBasicData,
} from './personal-data';

async function findAsked({ jobCode, client }: OpeningTask, isAdditional: boolean): Promise<Asked> {
  // After a return, only the product gives a hint, so applicants who don't study can leave the course empty.
  const student = client.student || Number(client.productCode) === ParameterConstants.CLIENT_CDC_4_PRODUCT_CODE;
  const mayNotStudy = !client.student;
  if (isAdditional) return { origin: false, gender: false, schooling: true, maritalStatus: true, course: student, mayNotStudy };
  const fields = (await OnboardingJobManager.listMetadata(jobCode)) ?? [];
  const has = (code: number) => fields.some(({ codigoCampo }) => codigoCampo === code);
  const schooling = has(FIELD.SCHOOLING);
  return {
    origin: true,
    gender: has(FIELD.GENDER),
    schooling,
    maritalStatus: has(FIELD.MARITAL_STATUS),
    course: schooling && student,
    mayNotStudy,
  };
}

/** The server decides which fields this task has. It may ask for the others in an additional task. */
export default function PersonalDataStep(props: TaskProps<object, { isAdditional?: boolean }>) {
  const task = useTask(props);
  const query = useAskedOnce(() =>
    // If the stored data can't be loaded, the form is simply empty.
    Promise.all([findAsked(task, Boolean(task.property.isAdditional)), loadUserData(task.client).catch((): BasicData => ({}))]),
  );
  return (
    <LoadedStep task={task} query={query}>
      {([asked, stored]) => <Form task={task} asked={asked} stored={stored} />}
    </LoadedStep>
  );
}

function Form({ task, asked: fields, stored }: { task: OpeningTask; asked: Asked; stored: BasicData }) {
  const [married, setMarried] = useState<string[]>();
  const [noRegimes, setNoRegimes] = useState(false);
  const asked = { ...fields, married, noRegimes };
  const form = useDraft(personalDraft(stored));
  const { draft, change, typed, chosen } = form;
  const domain = () => findAdditionalDomain({ numeroTarefaSolicitacao: task.jobCode });

  async function maritalStatus() {
    const statuses = asked.origin ? await listMaritalStatus() : (await domain()).maritalStatus;
    setMarried(marriedIn(statuses));
    return statuses;
  }

  /** The bank may only have them for the additional task. */
  async function regimes() {
    const listed = (await domain()).regimes;
    setNoRegimes(listed.length === 0);
    return listed;
  }

  function submit() {
    const error = personalDataError(draft, asked);
    if (error) return KovAlert.alert(error);
    const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
    void task.save(saveBasicData, { ...ids, dados: toBasicData(draft, asked) });
  }

  return (
    <FormStep task={task} title={asked.origin ? 'Conte um pouco sobre você' : 'Só mais alguns dados'} onSubmit={submit}>
      {asked.origin && <OriginFields {...form} />}
      {asked.gender && <ListField {...chosen('sexo')} label="Sexo" required load={() => listGenders()} />}
      {asked.schooling && <ListField {...chosen('escolaridade')} label="Escolaridade" load={() => listSchooling()} />}
      {asked.course && (
        <>
          <ListField {...chosen('curso')} label="Curso" load={() => listCourses()} />
          <TextField {...typed('fimCurso')} label="Previsão de término do curso" type="date" />
        </>
      )}
      {asked.maritalStatus && <ListField {...chosen('estadoCivil')} label="Estado Civil" load={maritalStatus} />}
      {asksRegime(draft, asked) && <ListField {...chosen('regime')} label="Regime de bens" load={regimes} />}
      {asksUnion(draft, asked) && (
        <RadioButtonGroup
          label="Você vive em união estável?"
          options={YES_OR_NO}
          selectedId={draft.uniaoEstavel}
          onSelect={(uniaoEstavel) => change({ uniaoEstavel })}
        />
      )}
    </FormStep>
  );
}
