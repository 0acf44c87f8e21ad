import type { Navigation } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import { savePdf, sharePdf, showDocument } from '@/journeys/documents/showDocument';
import { BUTTON_MODE } from '@/ui-kit/document/preview-params';

interface Offer {
  title: string;
  pdf(): Promise<string | undefined>;
  /** The label of the button that saves the document. */
  save: string;
  tellSaved(): void;
  navigation: Navigation;
}

/** Lets the applicant read, share or save a document. Returns true if they have opened it. */
export async function offerPdf({ title, pdf, save, tellSaved, navigation }: Offer): Promise<boolean> {
  const fileName = `${title}.pdf`;
  async function keep() {
    if (await savePdf(pdf, fileName)) tellSaved();
  }
  const act = await choose<() => Promise<unknown>>({
    title,
    options: [
      {
        label: 'Visualizar',
        iconName: 'password-opened-eye',
        value: () => showDocument(pdf, { fileName, buttonMode: BUTTON_MODE.NONE }, navigation),
      },
      { label: 'Compartilhar', iconName: 'share', value: () => sharePdf(pdf, fileName) },
      { label: save, iconName: 'files', value: keep },
    ],
  });
  return (await act?.()) === true;
}
