/*
 * Collects a file for each missing document, sends them one by one and then gives way to the
 * screen named in its parameters.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFile, type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { resumable } from '@/journeys/task/resumable';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../shared/CreditPage';
import { sendDocument } from './operations';
import type { SendingParams } from './sending';

const kinds: ('image' | 'pdf')[] = ['image', 'pdf'];

export default function SendDocuments({ navigation, route }: ScreenProps<SendingParams>) {
  const { proposal, documents, codigoIdentificacaoEntrega, numeroProtocoloVinculador = 0, nextScreen } = route.params;
  // Keyed by the document's id as text, the same id that its slot has.
  const [files, setFiles] = useState<DocumentFiles>({});

  async function send() {
    const isDone = await run(async () => {
      // The name contains the operation number, so progress on one proposal can't be mistaken for
      // that of another.
      const chain = resumable(`credit documents ${proposal.numeroContratoOperacao}`);
      for (const { id } of documents) {
        const { base64, mimetype } = files[id] as DocumentFile;
        const request = { ...proposal, codigoIdentificacaoEntrega, numeroProtocoloVinculador, base64, mimetype };
        // The answer to a sent document may be empty, so the step yields true instead.
        await chain.step(String(id), () => sendDocument({ ...request, codigoTipoDocumentoImagem: id }).then(() => true), base64);
      }
      // Reached only after the last document. If one fails, the progress stays recorded for the
      // next attempt.
      await chain.clear();
      return true;
    });
    // After a failure the customer stays here with the chosen files. Replacing the screen keeps
    // the form out of the way back.
    if (isDone) navigation.replace(nextScreen, route.params);
  }

  return (
    <CreditPage
      title="Envie os documentos"
      text="Fotografe ou escolha um arquivo para cada um. A análise começa quando todos chegarem."
      footer={<Button label="Enviar documentos" onPressFormBehavior="submit" />}
      onSubmit={send}
    >
      <DocumentSlots
        navigation={navigation}
        slots={documents.map(({ id, name }) => ({ id: String(id), label: name, kinds, missing: `Falta anexar: ${name}.` }))}
        files={files}
        onChange={setFiles}
      />
    </CreditPage>
  );
}
