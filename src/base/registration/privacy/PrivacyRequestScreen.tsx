/*
 * Shows the explanation that `requests` holds for the kind in the route's parameters, with a
 * button that has the customer sign and send the request. A single state value, the protocol,
 * decides what is on screen: while it is undefined the explanation stays, and once it is a string
 * the confirmation takes its place.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { requestData } from './operations';
import { RequestTaken } from './RequestTaken';
import { signRequest } from './signRequest';
import { type RequestKind, requests } from './texts';

/** Explains a type of request, and sends it. */
export default function PrivacyRequestScreen({
  navigation,
  route: { params },
}: ScreenProps<{ codigoTipoAtendimento: RequestKind }>) {
  const kind = params.codigoTipoAtendimento;
  const { name, title, texts, button } = requests[kind];
  const [protocol, setProtocol] = useState<string>();

  async function ask() {
    // If signing yields nothing, `signRequest` resolves to undefined, so the explanation stays and
    // the customer can press the button again.
    setProtocol(await signRequest({ title: button, kind, send: (password) => requestData(params, password) }, navigation));
  }

  // Compared with undefined instead of tested for truth, because '' means that the bank took the
  // request without telling a number.
  if (protocol !== undefined) return <RequestTaken navigation={navigation} protocol={protocol} />;
  return (
    <ScreenContainer header={name} footer={<Button label={button} onPress={() => void ask()} />}>
      <Title>{title}</Title>
      <CardRows>
        {texts.map(({ id, title: text, icon = 'check' }) => (
          <SimpleLine key={id} label={text} prefixIconProps={{ name: icon }} />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
