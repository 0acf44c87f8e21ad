/*
 * Shows the date and value of a document that the bank already has, and opens the file itself on
 * demand. The facts come with the route, but the content doesn't, so it is fetched when the button
 * is pressed.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { documentName } from '../documents';
import { type DossierDocument, findDossierDocument } from '../operations';
import { showPaper } from '../request/papers';

export default function DocumentDetail({ navigation, route }: ScreenProps<{ document: DossierDocument; dossier: number }>) {
  const { document, dossier } = route.params;
  // The value can be 0, for example for a prescription, and is then left out of the facts.
  const { codigoDocumento, codigoTipoDocumento, dataEmissao, valor } = document;

  async function show() {
    // The bank finds a file by the dossier and the document's code together. Without a result, no
    // viewer is opened.
    const file = await run(() => findDossierDocument({ numeroDossieEletronico: dossier, codigoDocumento }));
    if (file) showPaper(navigation, file.conteudo, file.format);
  }
  return (
    <ScreenContainer
      header={documentName(codigoTipoDocumento)}
      footer={<Button label="Ver o documento" onPress={() => void show()} />}
    >
      <Details details={[{ label: 'Data', value: dataEmissao }, ...fact('Valor', valor > 0 && inReais(valor))]} />
    </ScreenContainer>
  );
}
