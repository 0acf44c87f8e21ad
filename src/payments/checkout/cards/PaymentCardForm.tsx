import { useState } from 'react';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Note } from '@/journeys/pages/Note';
import { SecretField } from '@/journeys/secret/SecretField';
import { reveal } from '@/journeys/secret/secret';
import { ExpiryField, readExpiry } from '@/journeys/source/ExpiryField';
import { run } from '@/journeys/task/run';
import { cvvLengthOf, toCheckoutCard } from './card';
import { type ChoiceProps, selectCard } from './choice';
import { setCardEncryptedCvv } from './codes';
import { saveCard } from './operations';

/** A form for cards of any bank. The number is sent to the bank and not stored on the phone. */
export default function PaymentCardForm(props: ChoiceProps) {
  const [cvvLength, setCvvLength] = useState<number>(cvvLengthOf(''));

  async function save({ number, holder, expiry, cvv }: Values) {
    const card = await run(async () => {
      const { month: mesValidade, year: anoValidade } = readExpiry(expiry);
      const typed = { numeroPlastico: onlyDigits(number), nomePortador: holder.trim(), mesValidade, anoValidade };
      const { cvvCriptografado, ...saved } = await saveCard({ ...typed, cvv: reveal(cvv) });
      await setCardEncryptedCvv(saved, cvvCriptografado);
      return toCheckoutCard(saved);
    });
    if (card) selectCard(card, props);
  }

  return (
    <ScreenContainer
      header="Adicionar cartão"
      footer={<Button label="AVANÇAR" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={(values) => void save(values)}>
        <TextField
          name="number"
          label="Número do cartão"
          type="creditCard"
          required
          onChangeText={(text) => setCvvLength(cvvLengthOf(text))}
        />
        <TextField name="holder" label="Nome impresso no cartão" required maxLength={26} />
        <ExpiryField name="expiry" />
        <SecretField key={cvvLength} name="cvv" label="CVV" length={cvvLength} />
        <Note>O cartão fica salvo para os próximos pagamentos. Você pode apagá-lo na lista de cartões.</Note>
      </ScreenForm>
    </ScreenContainer>
  );
}
