import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFile, type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { resumable } from '@/journeys/task/resumable';
import { run } from '@/journeys/task/run';
import { ExchangePage } from '../../ExchangePage';
import { sendFlow } from '../flow';
import { enviarDocumentoDossie, listarDocumentosDossie } from '../operations';
import { useLeaving } from './useLeaving';

/** The customer sends documents that prove the purpose of the transfer. */
export default function DocumentoDossie(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const { numeroIdentificadorDossieCambio = 0 } = draft.dossier;
  const leave = useLeaving(props.navigation, numeroIdentificadorDossieCambio);
  const [files, setFiles] = useState<DocumentFiles>({});
  const query = useAnswer(listarDocumentosDossie, { numeroIdentificadorDossieCambio });
  const wanted = query.data ?? [];
  const missing = wanted.filter(({ codigoTipoDocumento }) => !files[codigoTipoDocumento]).length;

  async function send() {
    const sent = resumable(`exchange documents ${numeroIdentificadorDossieCambio}`);
    const areSent = await run(async () => {
      for (const { codigoTipoDocumento } of wanted) {
        const { type: textoTipoArquivo, base64: textoConteudoArquivo } = files[codigoTipoDocumento] as DocumentFile;
        const document = { numeroIdentificadorDossieCambio, codigoTipoDocumento, textoTipoArquivo, textoConteudoArquivo };
        await sent.step(String(codigoTipoDocumento), () => enviarDocumentoDossie(document), textoConteudoArquivo);
      }
      await sent.clear();
      return true;
    });
    if (areSent) await next();
  }

  return (
    <ExchangePage
      progress={85}
      title="Envie os documentos"
      text="Para este tipo de remessa o banco confere por que o dinheiro sai do país."
      leave={leave}
      footer={query.data && <Button label="Enviar e continuar" width="auto" disabled={missing > 0} onPress={() => void send()} />}
    >
      <Loaded query={query} empty={{ iconName: 'check', title: 'Nenhum documento a enviar', text: 'Você já pode continuar.' }}>
        {(list) => (
          <DocumentSlots
            navigation={props.navigation}
            slots={list.map(({ codigoTipoDocumento, nomeDocumento }) => ({
              id: String(codigoTipoDocumento),
              label: nomeDocumento,
              kinds: ['image', 'pdf'],
            }))}
            files={files}
            onChange={setFiles}
          />
        )}
      </Loaded>
    </ExchangePage>
  );
}
