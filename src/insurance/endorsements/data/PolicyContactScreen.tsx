/*
 * Edits one contact of a policy, following the rules that LISTS has for its type. Addresses get
 * their own group of fields with a postcode search, while phone numbers and e-mail addresses share
 * a single text field. Submitting goes through endorse, which supplies the password for
 * changeContact, and the screen only closes if endorse reports success.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { AddressFields } from '@/journeys/address/AddressFields';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CONTACT_WORDS } from '../../quote/contacts/contacts';
import { endorse } from '../endorse';
import type { PolicyKey } from '../operations';
import { changeContact, LISTS } from './contact-data';
import { fetchAddressByZipCode, type ListType, type PolicyContact } from './operations';

type Props = ScreenProps<PolicyKey & { type: ListType; contact: PolicyContact }>;

const lookUp = {
  name: 'insurer',
  // The insurer's answer doesn't contain the postcode, so the one that was searched for is added
  // to complete the address.
  find: async (cep: string) => ({ ...(await fetchAddressByZipCode({ cep })), numeroCep: cep }),
};

/** Changes an address, e-mail or phone number of a policy. */
export default function PolicyContactScreen({ navigation, route }: Props) {
  const { type, contact, ...policy } = route.params;
  const { kind, initial } = LISTS[type];
  const { name } = CONTACT_WORDS[kind];
  // The keys are the form's field names, not the insurer's: `telefone` arrives as `phone`, which
  // equals the kind. For an address there is no such key, so the text below starts empty and isn't
  // used.
  const known = initial(contact);
  const [text, setText] = useState<string>(known[kind] ?? '');

  async function submit(values: Values) {
    const isDone = await endorse(`Alterar ${name.toLowerCase()}`, (password) =>
      changeContact(policy, type, contact.id, values, password),
    );
    if (isDone) navigation.goBack();
  }

  return (
    <ScreenContainer header={name} footer={<Button label="Salvar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={submit}>
        {kind === 'address' ? (
          <AddressFields initial={known} lookUp={lookUp} />
        ) : (
          <TextField
            name={kind}
            label={kind === 'phone' ? 'Celular com DDD' : name}
            type={kind === 'phone' ? 'phone' : 'email'}
            required
            value={text}
            onChangeText={setText}
          />
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
