import { useRef, useState } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFile, type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { alertError, run } from '@/journeys/task/run';
import { CreditPage } from '../shared/CreditPage';
import { sendDocument } from './operations';
import type { SendingParams } from './sending';

const kinds: ('image' | 'pdf')[] = ['image', 'pdf'];

export default function SendDocuments({ navigation, route }: { navigation: Navigation; route: { params: SendingParams } }) {
  const { proposal, documents, codigoIdentificacaoEntrega, numeroProtocoloVinculador = 0, nextScreen } = route.params;
  const [files, setFiles] = useState<DocumentFiles>({});
  // Another try after a failure goes on with what is left.
  const arrived = useRef(new Set<DocumentFile>());

  async function send() {
    const missing = documents.find(({ id }) => !files[id]);
    if (missing) return alertError(new KovError(`Falta anexar: ${missing.name}.`));
    const isDone = await run(async () => {
      for (const { id } of documents) {
        const file = files[id];
        if (!file || arrived.current.has(file)) continue;
        const { base64, mimetype } = file;
        await sendDocument({
          ...proposal,
          codigoIdentificacaoEntrega,
          numeroProtocoloVinculador,
          codigoTipoDocumentoImagem: id,
          base64,
          mimetype,
        });
        arrived.current.add(file);
      }
      return true;
    });
    if (isDone) navigation.replace(nextScreen, route.params);
  }

  return (
    <CreditPage
      title="Envie os documentos"
      text="Fotografe ou escolha um arquivo para cada um. A análise começa quando todos chegarem."
      footer={<Button label="Enviar documentos" width="auto" onPress={() => void send()} />}
    >
      <DocumentSlots
        navigation={navigation}
        slots={documents.map(({ id, name }) => ({ id: String(id), label: name, kinds }))}
        files={files}
        onChange={setFiles}
      />
    </CreditPage>
  );
}
