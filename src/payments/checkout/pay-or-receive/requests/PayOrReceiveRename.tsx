/*
 * Changes the description of a request. The form passes the trimmed text to `save`, which renames
 * the request at the bank, then in the list, and then leaves the screen.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { NameField } from './NameField';
import { type PaymentRequest, renamePaymentRequest } from './operations';
import { changeRequest } from './records';

export default function PayOrReceiveRename({ navigation, route }: ScreenProps<{ item: PaymentRequest }>) {
  const { id, nome: before } = route.params.item;
  const [typed, setTyped] = useState(before);
  const save = (nome: string) =>
    run(async () => {
      // Must come first. If it fails, the lines below are skipped, so the list keeps the old name
      // and the typed text isn't lost.
      await renamePaymentRequest({ id, nome });
      changeRequest(id, { nome });
      navigation.goBack();
    });
  return (
    <CheckoutPage title="Alterar descrição" next={{ label: 'Salvar' }}>
      <ScreenForm onSubmit={() => void save(typed.trim())}>
        <NameField value={typed} onChangeText={setTyped} />
      </ScreenForm>
    </CheckoutPage>
  );
}
