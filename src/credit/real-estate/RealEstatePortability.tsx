/*
 * Collects a name, a phone, an e-mail address and the current bank, and sends them as a contact
 * request. The text fields reach send through the form's values, while the bank is kept in state,
 * because BankField reports an object.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { BankField } from '@/journeys/bank-account/BankField';
import type { Bank } from '@/journeys/bank-account/banks';
import { CreditPage } from '../shared/CreditPage';
import { saved } from '../shared/saved';
import { includeContactData } from './homes/operations';

/** Customers who want to transfer a home loan from another bank leave their contact details here. */
export default function RealEstatePortability({ navigation }: ScreenProps) {
  const [bank, setBank] = useState<Bank>();
  // The destructured keys must match the name of each TextField below. The phone is sent as digits
  // only, so "(61) 91234-5678" becomes "61912345678".
  async function send({ name, phone, email }: Record<string, string>) {
    const contact = {
      nomeContato: name,
      numeroTelefone: onlyDigits(phone),
      textoEmail: email,
      nomeBancoOrigem: bank?.texto ?? '',
    };
    // A request that wasn't saved leaves the form open. After success the form is replaced, so
    // going back from the confirmation doesn't lead to it again.
    if (await saved(() => includeContactData(contact))) navigation.replace('RealEstateContactSent');
  }
  return (
    <CreditPage
      heading="Trazer financiamento"
      title="Com quem falamos?"
      text="Comparamos as taxas com as do seu banco e ligamos para você com uma proposta."
      onSubmit={(values) => void send(values as Record<string, string>)}
      footer={<Button label="Pedir contato" onPressFormBehavior="submit" />}
    >
      <TextField name="name" label="Seu nome" required />
      <TextField name="phone" label="Celular com DDD" type="mobile" required />
      <TextField name="email" label="E-mail" type="email" required />
      <BankField formID="bank" missing="Escolha o banco do seu financiamento." onChange={setBank} />
    </CreditPage>
  );
}
