/*
 * Shows a summary of the new contact, optionally asks for an address and stores both with the
 * bank. The contact arrives formatted for the screen in the route's parameters, and recordOf and
 * addressOf turn it and the form's values back into the bank's format. After saving, the screens
 * for adding close and the caller learns the contact's number.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Switch } from '@/design-system/components/choice/Switch';
import { AddressFields, type AddressValues } from '@/journeys/address/AddressFields';
import { places } from '@/journeys/address/places';
import { PostalCode } from '@/journeys/address/postal-code';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { useTrackedView } from '../../shared/tracking';
import { Page } from '../shared/Page';
import { ContactFacts } from './ContactFacts';
import { digitsOf, existingContact, type FormattedContact, type NewContactParams } from './contact';
import { addContact, type Contact, type ContactAddress } from './operations';

/** If a list can't be loaded, customers read the bank's reason. */
const explainedPlaces = places.map(({ failure: _, ...list }) => list);

/**
 * Street and number share one field, so "Rua A" and "10" become "Rua A, 10", while the complement
 * stays separate. The sequence is 1 because a new contact gets at most one address.
 */
const addressOf = ({ cep, nomeLogradouro, numero, complemento, bairro, cidade, uf }: AddressValues): ContactAddress => ({
  sequencialEndereco: 1,
  logradouro: `${nomeLogradouro}, ${numero}`,
  complemento,
  bairro,
  municipio: cidade,
  uf,
  cep: PostalCode.digits(cep),
});

/**
 * Reverses formatContact for a contact that has no codigoPessoa yet. A missing document is sent as
 * 0, and missing contact details as empty lists.
 */
const recordOf = (contact: FormattedContact, address?: AddressValues): Omit<Contact, 'codigoPessoa'> => ({
  nome: contact.name.trim(),
  nomePreferencial: contact.nickname?.trim(),
  cpf: digitsOf(contact.cpf),
  cnpj: digitsOf(contact.cnpj),
  emails: { listaEmails: contact.email ? [{ textoEmail: contact.email }] : [] },
  telefones: { listaTelefones: contact.ddd ? [{ ddd: contact.ddd, numeroTelefone: contact.phoneWithoutDdd ?? '' }] : [] },
  enderecos: { listaEnderecos: address ? [addressOf(address)] : [] },
});

/** Summary and address of a new contact. */
export default function NewContactAddress({
  navigation,
  route,
}: ScreenProps<NewContactParams & { contactDataFormatted: FormattedContact }>) {
  useTrackedView(route);
  const { params } = route;
  // Decides both whether the address fields are shown and whether their values are sent, so an
  // address isn't stored after the switch has been turned off.
  const [hasAddress, setHasAddress] = useState(false);

  async function save(address: AddressValues) {
    const contact = params.contactDataFormatted;
    const added = await run(async () => {
      // The contact exists if only the answer to an earlier try got lost.
      const known = await existingContact(contact);
      // A contact that already exists is used as it is, and nothing from this form is sent. Only
      // undefined from existingContact leads to addContact.
      return known ?? (await addContact(recordOf(contact, hasAddress ? address : undefined))).codigoPessoa;
    });
    // Without a number the screen stays open with its input, so that the customer can try again.
    if (!added) return;
    // Closes this screen and the one before it. This has to come before the callback: if the
    // callback opened a screen first, pop would remove that one.
    navigation.pop(2);
    params.onNavigateBackToContactsHome?.(added);
  }

  return (
    <Page title="Novo contato" next={{ label: 'Salvar contato' }}>
      <ContactFacts contact={params.contactDataFormatted} />
      <ScreenForm onSubmit={(values) => void save(values as unknown as AddressValues)}>
        <Switch label="Informar o endereço" value={hasAddress} onValueChange={setHasAddress} />
        {hasAddress && <AddressFields lists={explainedPlaces} />}
      </ScreenForm>
    </Page>
  );
}
