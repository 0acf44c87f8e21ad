import type { Navigation } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { choose } from '@/journeys/asking/choose';
import { savePdf, sharePdf, showDocument } from '@/journeys/documents/showDocument';
import { withToken } from '../guided/access';
import { fetchTerm } from './operations';
import { TERMS } from './terms';

export async function offerTerm(name: string, navigation: Navigation): Promise<void> {
  const source = () => fetchTerm(withToken({ codigoDocumento: TERMS.indexOf(name) + 1 }));
  const fileName = `${name}.pdf`;
  async function download() {
    if (await savePdf(source, fileName)) showToast({ message: 'Documento salvo no celular', status: 'success' });
  }
  const act = await choose<() => Promise<unknown>>({
    title: name,
    options: [
      { label: 'Visualizar', iconName: 'ui-visible', value: () => showDocument(source, { fileName }, navigation) },
      { label: 'Compartilhar', iconName: 'ui-share', value: () => sharePdf(source, fileName) },
      { label: 'Baixar', iconName: 'ui-download', value: download },
    ],
  });
  await act?.();
}
