/*
 * Takes a pasted link, or a message containing one, and opens the request behind it. Validation
 * and submission use the same search, so what passes the check is what gets opened. If a message
 * has several https links, the last one counts.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { openRequest } from './openRequest';

/** People often paste the whole message that contains the link. */
const linkIn = (text = '') => text.match(/https:\/\/\S+/g)?.at(-1) ?? '';

export default function PayOrReceiveLink({ navigation }: ScreenProps) {
  // Holds the text as typed, so the field keeps showing the whole message.
  const [text, setText] = useState('');
  return (
    <CheckoutPage title="Pagar por link" next={{ label: 'Continuar' }}>
      <ScreenForm onSubmit={() => openRequest(linkIn(text), navigation)}>
        <TextField
          name="link"
          label="Link da solicitação"
          keyboard="verbatim"
          hint="Pode colar a mensagem inteira"
          value={text}
          onChangeText={setText}
          customValidation={(typed) => (linkIn(typed) ? '' : 'Cole o link que você recebeu. Ele começa com https://')}
        />
      </ScreenForm>
    </CheckoutPage>
  );
}
