/*
 * Shows one agreement, opens its document and records that the customer accepts it. The term is
 * picked by its code from the customer's data, since there is no separate request for it. Reading
 * comes first: `read` enables the button in the footer, and `accept` then saves, tells the
 * customer and goes back.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { runAbroad, tellDone } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { getCliente, getPDFTermoAceite, gravarAceiteTermoAceite } from './operations';

/** A document that the customer has to accept. This is possible once it has been opened. */
export default function TermoAcordo({ navigation, route: { params } }: ScreenProps<{ codigo: string }>) {
  const { codigo } = params;
  const rotulos = useRotulos();
  const customer = useAnswer(getCliente);
  // Undefined until the data is there, and also if no term has this code. The footer then shows no
  // button.
  const term = customer.data?.termos?.find((each) => each.codigo === codigo);
  // Lives as long as the screen, so a customer who leaves and returns has to open the document
  // again.
  const [wasRead, setWasRead] = useState(false);

  async function read() {
    const text = await runAbroad(() => getPDFTermoAceite({ codigo }));
    // Compares with undefined, so an empty text would still go on to be shown.
    if (text === undefined) return;
    const isShown = await showDocument(
      text,
      { title: term?.titulo, fileName: `${term?.titulo}.pdf`, rigthButtonLabel: rotulos.salvarOuCompartilhar },
      navigation,
    );
    if (isShown) setWasRead(true);
  }

  async function accept() {
    // If saving fails, the customer stays here with the button still enabled and can try again.
    if (!(await runAbroad(() => gravarAceiteTermoAceite({ codigo })))) return;
    tellDone(rotulos.termoAceitoTexto);
    navigation.goBack();
  }

  return (
    <AbroadScreen
      title={rotulos.termosDeAcordo}
      footer={term && !term.aceito && <Button label={rotulos.aceitarTermo} disabled={!wasRead} onPress={() => void accept()} />}
    >
      <LoadedAbroad query={{ ...customer, data: term }} isPart>
        {({ titulo, aceito }) => (
          <>
            <Title size="large">{titulo}</Title>
            <Paragraph>{aceito ? rotulos.termoAceitoTexto : rotulos.lerTermoTexto}</Paragraph>
            <CardRows>
              <NavigationLine label={rotulos.lerTermo} prefixIconProps={{ name: 'file-document' }} onPress={() => void read()} />
            </CardRows>
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
