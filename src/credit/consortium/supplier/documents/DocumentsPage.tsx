import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { DocumentSlot } from '@/journeys/documents/DocumentSlots';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { Buttons } from '../../../shared/Buttons';
import { CreditPage } from '../../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../../constants';
import { ErrorSheets, showErrorSheet } from '../failures';
import { type AttachedFile, attachments, type ChangeFiles, sendFiles } from './attachments';

interface Props {
  navigation: Navigation;
  heading: string;
  title: string;
  /** What has to be among the files. */
  descriptions: string[];
  /** Why the bank asks for them again. */
  reason?: string;
  files: AttachedFile[];
  onChange: ChangeFiles;
  /** All files have arrived. */
  onSent(): unknown;
}

const AGREED = 'agreed';

/** Any number of files that the customer vouches for. They are sent when he goes on. */
export function DocumentsPage({ navigation, files, onChange, onSent, ...texts }: Props) {
  const { heading, title, descriptions, reason } = texts;
  const [agreed, setAgreed] = useState(new Set<string>());
  const { chooseDocumentSource, previewAttachedDocument } = attachments(navigation, onChange);

  async function send() {
    const areSent = await run(
      () => sendFiles(files, onChange).then(() => true),
      (failure) => showErrorSheet(ErrorSheets.DOCUMENTS, failure),
    );
    if (areSent) await onSent();
  }

  return (
    <CreditPage
      heading={heading}
      title={title}
      text={descriptions.join('\n')}
      footer={
        <Buttons>
          {files.length > 0 && (
            <Button label={Texts.ADVANCE_TEXT} width="auto" disabled={agreed.size === 0} onPress={() => void send()} />
          )}
          <Button
            label="Adicionar documento"
            kind={files.length > 0 ? 'secondary' : 'primary'}
            width="auto"
            onPress={() => chooseDocumentSource()}
          />
        </Buttons>
      }
    >
      {reason ? <Note>{reason}</Note> : null}
      <CardRows title="Documentos adicionados">
        {files.map((file, place) => (
          <DocumentSlot
            // biome-ignore lint/suspicious/noArrayIndexKey: a file is known by its place alone, and two may be alike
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
