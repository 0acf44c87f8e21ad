import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { DocumentSlot } from '@/journeys/documents/DocumentSlots';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../../shared/CreditPage';
import { saved } from '../../../shared/saved';
import { ConsortiumTexts as Texts } from '../../constants';
import { type AttachedFile, attachments, type ChangeFiles, sendFiles } from './attachments';

interface Props {
  navigation: Navigation;
  heading: string;
  title: string;
  /** The documents that must be among the files. */
  descriptions: string[];
  /** The reason why the bank asks for the files again. */
  reason?: string;
  files: AttachedFile[];
  onChange: ChangeFiles;
  /** Called when all files have been received. */
  onSent(): unknown;
}

const AGREED = 'agreed';

/** Collects any number of files, which the customer confirms to be genuine. They are sent when the customer continues. */
export function DocumentsPage({ navigation, heading, title, descriptions, reason, files, onChange, onSent }: Props) {
  const [agreed, setAgreed] = useState(new Set<string>());
  const { chooseDocumentSource, previewAttachedDocument } = attachments(navigation, onChange);

  async function send() {
    if (await saved(() => sendFiles(files, onChange))) await onSent();
  }

  return (
    <CreditPage
      heading={heading}
      title={title}
      text={descriptions.join('\n')}
      footer={
        <>
          {files.length > 0 && <Button label={Texts.ADVANCE_TEXT} disabled={agreed.size === 0} onPress={() => void send()} />}
          <Button
            label="Adicionar documento"
            kind={files.length > 0 ? 'secondary' : 'primary'}
            onPress={() => chooseDocumentSource()}
          />
        </>
      }
    >
      {reason ? <Note>{reason}</Note> : null}
      <CardRows title="Documentos adicionados">
        {files.map((file, place) => (
          <DocumentSlot
            // biome-ignore lint/suspicious/noArrayIndexKey: files have no id, and two can be identical
            key={place}
            label={`Documento ${place + 1}`}
            file={{ base64: file.fileBase64, type: file.fileExtension, mimetype: '' }}
            onPress={() => previewAttachedDocument(file)}
          />
        ))}
      </CardRows>
      <CheckboxGroup
        options={[{ id: AGREED, label: 'Os documentos são verdadeiros e estão legíveis' }]}
        checkedIds={agreed}
        onCheck={setAgreed}
      />
    </CreditPage>
  );
}
