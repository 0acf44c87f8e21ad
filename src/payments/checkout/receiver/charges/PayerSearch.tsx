/*
 * Filters the recipient's contacts by name while the customer types, and hands the chosen one to
 * the parent as a payer. The typed text is folded into a term, the term switches the query on, and
 * the query's selection narrows the loaded contacts to a few rows. Pressing a row loads that
 * contact's details, which supply the CPF or CNPJ for the parent.
 */
import { useState } from 'react';
import { fetchAnswer, useAnswer } from '@/core/query';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Caption } from '@/design-system/components/text/Caption';
import { foldText } from '@/design-system/search/matchesText';
import { allRecords } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { ContactRow } from '../contacts/ContactRow';
import { contactRecords, loadContact } from '../contacts/contact';
import { tellProblem } from '../shared/tellProblem';
import type { DebtorInfo } from './filters';

const MOST_SHOWN = 8;

/** The bank has no search, so all pages have to be loaded. */
const loadContacts = () => allRecords(contactRecords, undefined);

/** A search among the recipient's contacts. */
export function PayerSearch({ onChoose }: { onChoose(payer: DebtorInfo): void }) {
  const [text, setText] = useState('');
  const term = foldText(text.trim());
  // The term isn't part of the loader or its argument. It enables the query and then acts in the
  // selection.
  const query = useAnswer(loadContacts, undefined, {
    enabled: term !== '',
    // Both sides are folded, so they are compared in the same form. The cut comes after the
    // filter: with 20 matches the first 8 are shown, and the rows count "1 de 8".
    select: (contacts) => contacts.filter(({ nome }) => foldText(nome).includes(term)).slice(0, MOST_SHOWN),
  });

  async function choose(contactId: number) {
    const contact = await run(() => fetchAnswer(loadContact, contactId));
    if (!contact) return;
    // This check comes before the text is cleared, so the results stay on screen and another
    // contact can be chosen.
    if (!contact.cpf && !contact.cnpj) return tellProblem('Este contato não tem CPF nem CNPJ.');
    setText('');
    onChoose({ name: contact.name, cpf: contact.cpf, cnpj: contact.cnpj });
  }

  return (
    <>
      <SearchField placeholder="Busque um contato" value={text} onChangeText={setText} />
      {term !== '' && (
        <Loaded query={query} what="seus contatos" empty={<Caption>Nenhum contato com este nome.</Caption>}>
          {(contacts) => (
            <CardRows>
              {contacts.map((contact, place) => (
                <ContactRow
                  key={contact.codigoPessoa}
                  contact={contact}
                  testID="kov-view-contacts-search"
                  itemTestID={`kov-simple-item-contact-search-${place}`}
                  place={`${place + 1} de ${contacts.length}`}
                  purpose="selecionar o contato"
                  onPress={() => void choose(contact.codigoPessoa)}
                />
              ))}
            </CardRows>
          )}
        </Loaded>
      )}
    </>
  );
}
