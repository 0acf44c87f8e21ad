/*
 * Loads one contact by the number in the route and shows its facts, followed by a line that leads
 * to its charges. The answer of one query feeds both places that depend on it: Loaded hands the
 * contact to the body, and the page's button waits for the same data. A contact with neither
 * document, where cpf and cnpj are both 0, gets no charges line.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Page } from '../shared/Page';
import { NEW_SOLICITATION } from '../shared/words';
import { ContactFacts } from './ContactFacts';
import { loadContact } from './contact';

export default function ContactDetail({ navigation, route }: ScreenProps<{ contactId: number }>) {
  const { contactId } = route.params;
  const query = useAnswer(loadContact, contactId);
  // Built on each render, but given to Page only once query.data exists, so no charge can be
  // started for a contact that hasn't been loaded.
  const charge = { label: NEW_SOLICITATION, onPress: () => navigation.push('ChargeInitial', { contactId }) };
  return (
    <Page title="Contato" next={query.data && charge}>
      <Loaded query={query}>
        {(contact) => (
          <>
            <ContactFacts contact={contact} />
            <CardRows>
              {/* The bank finds a contact's charges by their document. */}
              {contact.cpf || contact.cnpj ? (
                <NavigationLine
                  label="Acessar cobranças"
                  accessibilityHint="acessar todas as cobranças do contato selecionado."
                  testID="button-access-charges"
                  prefixIconProps={{ name: 'wallet' }}
                  onPress={() =>
                    navigation.navigate('ContactChargesList', {
                      contactId,
                      name: contact.name,
                      cpf: contact.cpf,
                      cnpj: contact.cnpj,
                    })
                  }
                />
              ) : null}
            </CardRows>
          </>
        )}
      </Loaded>
    </Page>
  );
}
