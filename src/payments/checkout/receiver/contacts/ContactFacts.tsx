/*
 * Renders a contact's avatar, contact details and address for ContactDetail and NewContactAddress,
 * so the contact may not be stored yet. Missing values are dropped while texts are joined, and the
 * address line appears only if there is an address.
 */
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { listStates } from '@/journeys/address/operations';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import type { FormattedContact } from './contact';

/**
 * Empty and undefined parts are removed first, so no stray separator remains: a street "Rua A, 10"
 * without a complement stays "Rua A, 10". With no parts left the result is ''.
 */
const joined = (by: string, ...parts: (string | undefined)[]) => parts.filter(Boolean).join(by);

/**
 * A missing document is 0, which becomes '' and is dropped. With neither document the result is
 * undefined instead of an empty text.
 */
export const documentLine = ({ cpf, cnpj }: Pick<FormattedContact, 'cpf' | 'cnpj'>) =>
  joined('\n', cpf ? `CPF: ${cpf}` : '', cnpj ? `CNPJ: ${cnpj}` : '') || undefined;

/** A contact's name, contact details and address. */
export function ContactFacts({ contact }: { contact: FormattedContact }) {
  const { name, nickname, email, phone, address, complement, district, city, uf, zipCode } = contact;
  // Show the abbreviation until the list of states has been loaded.
  const { data: states, error } = useAnswer(listStates, undefined, { enabled: Boolean(uf) });
  // If the states can't be loaded, the address is still shown, with uf in place of the state's
  // name.
  useErrorAlert(error);
  const state = capitalizeWithExceptions(states?.find(({ siglaUf }) => siglaUf === uf)?.nomeUf) || uf;
  const street = joined(', ', address, complement);
  // Stays undefined without a zipCode, so that joined drops it instead of showing a bare "CEP".
  const postalCode = zipCode && `CEP ${zipCode}`;
  const documents = documentLine(contact);
  return (
    <>
      {/* Without a label, the description wouldn't appear either. */}
      <Avatar acronym={name.charAt(0)} label={name || documents} description={name && documents} />
      <Details details={[...fact('Apelido', nickname), ...fact('E-mail', email), ...fact('Telefone', phone)]} />
      <CardRows title="Endereço">
        {address ? (
          <NavigationLine
            label={street}
            description={joined('\n', district, joined(', ', city, state), postalCode)}
            prefixIconProps={{ name: 'ui-location' }}
            accessibilityLabel={`Endereço ${joined(', ', street, joined(' ', district, city), uf, postalCode)}`}
          />
        ) : null}
      </CardRows>
    </>
  );
}
