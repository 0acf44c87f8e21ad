import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { DocumentSlot, picture } from '@/journeys/documents/DocumentSlots';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { type AssistanceDocument, documentName } from '../documents';
import type { AssistanceDraft } from '../flow';
import type { ASEDocumentType } from '../kinds';

interface Flow {
  id: string;
  change(changes: Partial<AssistanceDraft>): void;
}

export const FIRST = 'first';

/** Lets the employee choose a file, and then asks for its date and, if needed, its amount. */
export function papersOf({ id: flow, change }: Flow, navigation: Navigation) {
  const describe = (documentInfo: AssistanceDocument) => {
    change({ documentInfo });
    navigation.navigate('SetDocumentDate', { flow });
  };
  const take = (id: string, type: ASEDocumentType, former?: AssistanceDocument) =>
    new KovDocumentSelector(navigation, 'DocumentPreviewScreen').beginPicker(
      ['image', 'pdf'],
      (base64, _, mimetype) =>
        describe({ date: '', value: 0, ...former, id, object: { base64, type, format: mimetype.split('/')[1] } }),
      picture,
    );

  /** The actions for an existing document. */
  async function edit(document: AssistanceDocument, remove: () => void) {
    const { base64, type, format } = document.object;
    const chosen = await choose({
      title: documentName(type),
      options: [
        { label: 'Ver o documento', value: () => showPaper(navigation, base64, format) },
        { label: 'Trocar o arquivo', value: () => take(document.id, type, document) },
        { label: 'Corrigir data e valor', value: () => describe(document) },
        { label: 'Tirar do pedido', value: remove },
      ],
    });
    chosen?.();
  }
  return { take, edit };
}

export const showPaper = (navigation: Navigation, resource: string, format?: string) =>
  navigation.navigate('DocumentPreviewScreen', {
    resource,
    documentType: format === 'pdf' ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE,
  });

export function PaperRow({ document, onPress }: { document: AssistanceDocument; onPress(): void }) {
  const { object, date, value } = document;
  const facts = [date, value > 0 && writeMoney(value)].filter(Boolean).join(' · ');
  return (
    <DocumentSlot
      label={`${documentName(object.type)}: ${facts}`}
      file={{ base64: object.base64, type: object.format === 'pdf' ? 'pdf' : 'image', mimetype: '' }}
      onPress={onPress}
    />
  );
}
