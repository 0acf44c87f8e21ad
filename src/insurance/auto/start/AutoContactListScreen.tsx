/*
 * Shows the registered mobile numbers and e-mail addresses as two lists, and writes the chosen
 * pair into the draft's contactData before going back. Until the customer confirms, choices live
 * only in this screen's state, so leaving it changes nothing. If either list is empty, a message
 * takes its place and the button for using the contacts is not offered.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { tellIncomplete } from '../../quote/contacts/ContactsStep';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { AutoDraft } from '../draft';
import { searchInformationOfCostumesRequest } from '../operations';
import { emailsOf, firstContact, mobilesOf } from './contact';

/** Lets the customer choose from the phone numbers and e-mail addresses that the bank knows. */
export default function AutoContactListScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const query = useAskedOnce(() => searchInformationOfCostumesRequest());
  // The values already in the form are selected until the customer chooses others.
  const { ddd, phone, email: given } = quote.draft.contactData ?? firstContact(query.data ?? {});
  // The state stays undefined until something is chosen, and the default is worked out again at
  // each render. The selection can therefore follow a reply that arrives later, while an initial
  // value given to useState would keep the empty texts of the first render.
  const [mobile = ddd + phone, setMobile] = useState<string>();
  const [email = given, setEmail] = useState<string>();
  const mobiles = mobilesOf(query.data ?? {});
  const emails = emailsOf(query.data ?? {});
  // Ids are the area code and the number with its hyphen, such as '1198765-4321'. A number typed
  // by hand that isn't registered matches none, and then `take` changes nothing.
  const chosen = mobiles.find(({ id }) => id === mobile);

  function take() {
    if (!chosen) return;
    // The draft is changed before going back, so that the contact form shows the new values.
    quote.change({ contactData: { ...chosen.item, email } });
    props.navigation.goBack();
  }

  return (
    <QuoteScreen
      quote={quote}
      title="Meus contatos"
      next={mobiles.length > 0 && emails.length > 0 && { label: 'Usar estes contatos' }}
      onSubmit={take}
      onError={() => tellIncomplete()}
    >
      <Loaded query={query}>
        {() => (
          <>
            {mobiles.length > 0 ? (
              <RadioButtonGroup missing="Escolha um" label="Celular" options={mobiles} selectedId={mobile} onSelect={setMobile} />
            ) : (
              <Message title="Nenhum celular no seu cadastro" action={{ label: 'Digitar o número' }} />
            )}
            {emails.length > 0 ? (
              <RadioButtonGroup
                label="E-mail"
                missing="Escolha um"
                options={emails.map((each) => ({ id: each, label: each }))}
                selectedId={email}
                onSelect={setEmail}
              />
            ) : (
              <Message title="Nenhum e-mail no seu cadastro" action={{ label: 'Digitar o endereço' }} />
            )}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
