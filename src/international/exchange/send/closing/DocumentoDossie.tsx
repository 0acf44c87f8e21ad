/*
 * Lists the documents that the bank wants for the order, collects files for each one in local
 * state and uploads them all when the button is pressed. Files are grouped by document type and
 * then by slot id, and the upload loops and the check for completeness both read that structure.
 * The flow moves on only after the last upload.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { resumable } from '@/journeys/task/resumable';
import { run } from '@/journeys/task/run';
import { ExchangePage } from '../../ExchangePage';
import { sendFlow } from '../flow';
import { enviarDocumentoDossie, listarDocumentosDossie } from '../operations';
import { useLeaving } from './useLeaving';

interface Props {
  navigation: Navigation;
  nomeDocumento: string;
  /** A removed file keeps its id, so that no later file is taken for one that the bank already has. */
  arquivos: DocumentFiles;
  /**
   * Takes a function from the former files to the new ones, not the new files themselves, so that
   * a change is applied to the latest state.
   */
  onChange(change: (files: DocumentFiles) => DocumentFiles): void;
}

/** A document that the bank asks for. It can have several files, for example a photo of each page. */
function DocumentBlock({ navigation, nomeDocumento, arquivos, onChange }: Props) {
  const ids = Object.keys(arquivos);
  // The number of ids, removed ones included, is the id of the next file. With `{0: undefined, 1:
  // file}` the empty slot gets id 2, while file 1 is shown as "Documento 1" because labels count
  // only the files still present.
  const slots = [
    { id: `${ids.length}`, label: 'Adicionar documento', hint: 'Foto ou PDF', icon: 'add-2' },
    ...ids.filter((id) => arquivos[id]).map((id, place) => ({ id, label: `Documento ${place + 1}` })),
  ];
  return (
    <>
      <SectionHeading>{nomeDocumento}</SectionHeading>
      <DocumentSlots
        navigation={navigation}
        slots={slots.map((slot) => ({ ...slot, kinds: ['image', 'pdf'] }))}
        files={arquivos}
        onChange={onChange}
      />
    </>
  );
}

/** The customer sends documents that prove the purpose of the transfer. */
export default function DocumentoDossie(props: FlowProps) {
  const { draft, next } = useFlow(sendFlow, props);
  const { numeroIdentificadorDossieCambio = 0 } = draft.dossier;
  const leave = useLeaving(props.navigation, numeroIdentificadorDossieCambio);
  const [files, setFiles] = useState<Record<number, DocumentFiles>>({});
  const query = useAnswer(listarDocumentosDossie, { numeroIdentificadorDossieCambio });
  const wanted = query.data ?? [];
  // A removed file leaves its key behind, so the values are tested, not the keys: `{0: undefined}`
  // is incomplete. An empty list from the bank counts as complete, which lets the customer
  // continue.
  const isComplete = wanted.every(({ codigoTipoDocumento }) => Object.values(files[codigoTipoDocumento] ?? {}).some(Boolean));

  async function send() {
    const sent = resumable(`exchange documents ${numeroIdentificadorDossieCambio}`);
    const areSent = await run(async () => {
      for (const { codigoTipoDocumento } of wanted) {
        // There is no fallback for a type without files. The button stays disabled until every
        // wanted type has at least one.
        for (const [id, file] of Object.entries(files[codigoTipoDocumento])) {
          if (!file) continue;
          const { type: textoTipoArquivo, base64: textoConteudoArquivo } = file;
          const document = { numeroIdentificadorDossieCambio, codigoTipoDocumento, textoTipoArquivo, textoConteudoArquivo };
          // Files go one after another, in steps named by type and id, such as "7 0" and "7 2".
          // The content is passed too, since the name doesn't tell which file it is.
          await sent.step(`${codigoTipoDocumento} ${id}`, () => enviarDocumentoDossie(document), textoConteudoArquivo);
        }
      }
      // Reached only when no step has thrown, so the record of sent files is not cleared halfway.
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
      footer={query.data && <Button label="Enviar e continuar" disabled={!isComplete} onPress={() => void send()} />}
    >
      <Loaded query={query} empty={{ iconName: 'check', title: 'Nenhum documento a enviar', text: 'Você já pode continuar.' }}>
        {(list) =>
          list.map(({ codigoTipoDocumento: kind, nomeDocumento }) => (
            <DocumentBlock
              key={kind}
              navigation={props.navigation}
              nomeDocumento={nomeDocumento}
              arquivos={files[kind] ?? {}}
              onChange={(change) => setFiles((all) => ({ ...all, [kind]: change(all[kind] ?? {}) }))}
            />
          ))
        }
      </Loaded>
    </ExchangePage>
  );
}
