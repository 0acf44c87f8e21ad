import { orFailure, useAskedOnce } from '@/core/query';
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { useDraft } from '../form/useDraft';
import { identityDraft, issueDayError, issuerError, toDocument } from './identity-document';
import { type BasicData, listDocumentKinds, listUfs, loadUserData, saveBasicData } from './operations';

export default function IdentityDocumentStep(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => orFailure(loadUserData(task.client)));
  useErrorAlert(query.data?.failure);
  return (
    <LoadedStep task={task} query={query}>
      {({ data: stored = {} }) => <Form task={task} stored={stored} />}
    </LoadedStep>
  );
}

function Form({ task, stored }: { task: OpeningTask; stored: BasicData }) {
  const { draft, typed, chosen } = useDraft(identityDraft(stored));

  function submit() {
    const error = issuerError(draft);
    if (error) return KovAlert.alert(error, 'ERROR', 'Campo obrigatório');
    const ids = { numeroProtocoloSolicitacaoConta: task.client.protocol, numeroTarefaConta: task.jobCode };
    void task.save(saveBasicData, { ...ids, dados: toDocument(draft) });
  }

  return (
    <FormStep task={task} title="Qual é o seu documento?" text="Use o mesmo que você vai fotografar." onSubmit={submit}>
      <ListField {...chosen('tipoDocumento')} label="Tipo de documento" required load={listDocumentKinds} />
      <TextField {...typed('nrDocumento')} label="Número do documento" required maxLength={20} />
      <TextField {...typed('orgaoEmissor')} label="Órgão emissor" placeholder="SSP, Detran…" maxLength={40} />
      <ListField {...chosen('ufEmissor')} label="Estado emissor" load={() => listUfs()} />
      <TextField {...typed('dataDocumento')} label="Data de emissão" type="date" required customValidation={issueDayError} />
    </FormStep>
  );
}
