/*
 * Shows the contacts of a policy and leads to the screen that changes one of them. Contacts that
 * the insurer sent are grouped by its lists; types that it didn't send, but that the customer can
 * give, follow as rows that ask for them. If the current contacts couldn't be loaded, a note says
 * so while those rows remain usable. The payment method comes last and can't be changed here.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { paymentMethodLabel } from '../../kit/payment-methods';
import { CONTACT_WORDS } from '../../quote/contacts/contacts';
import type { EndorsementProps } from '../EndorsementMenuScreen';
import { LISTS, loadPolicyData } from './contact-data';
import type { ListType, PolicyContact, PolicyPayment } from './operations';

/** The contact details for a policy, which can be changed one by one. */
export default function PolicyDataScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  // Which types count as missing depends on the product. For a home policy without an e-mail
  // address, `missing` is just listEmails; for a life policy without any contacts, it has all
  // three types.
  const query = useAnswer(loadPolicyData, { proposalId, product });
  // Serves both known and missing contacts. A missing one is passed with id 0 and no values, so
  // its form starts empty; the id isn't sent for types that a policy only has once.
  const change = (type: ListType, contact: PolicyContact) =>
    navigation.navigate('PolicyContactScreen', { proposalId, product, type, contact });
  return (
    <ScreenContainer header="Dados cadastrais">
      <Loaded query={query}>
        {({ isKnown, lists, missing, payment }) => (
          <>
            {!isKnown && <NotLoaded what="os contatos atuais" />}
            {lists.map(({ tipo, titulo, contacts }) => (
              <CardRows key={tipo} title={titulo}>
                {contacts.map(({ contact, written }) => (
                  <NavigationLine key={contact.id} {...written} onPress={() => change(tipo, contact)} />
                ))}
              </CardRows>
            ))}
            <CardRows>
              {missing.map((type) => (
                <NavigationLine
                  key={type}
                  label={CONTACT_WORDS[LISTS[type].kind].name}
                  description="Toque para informar"
                  onPress={() => change(type, { id: 0 })}
                />
              ))}
            </CardRows>
            {lists.length + missing.length === 0 && <Message iconName="ui-user" title="Este seguro não tem contatos" />}
            {payment && <Payment {...payment} />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/** Only accounts and cards have a label. For other payment methods, such as slips, the description says everything. */
function Payment({ codigoFormaPagamento, descricao }: PolicyPayment) {
  // Without a label, the description takes its place and the value stays empty, so the text isn't
  // shown twice.
  const label = paymentMethodLabel(codigoFormaPagamento);
  return (
    <CardRows title="Pagamento">
      {(label || descricao) && <SimpleLine label={label || descricao} value={label && descricao} />}
    </CardRows>
  );
}
