/*
 * Lets the customer confirm or correct the area code, mobile number and e-mail address for the
 * quote. The fields start with the first registered contact, and each change goes straight to the
 * draft, where the contact list screen writes as well. The phone field takes whole numbers too:
 * formatTyped lets them through, and takePhone then splits them over two fields. On submit, the
 * contact and the registered contacts both go to the draft, because beginQuote needs them.
 */
import { useAskedOnce } from '@/core/query';
import { splitPhone } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { insertedSigns, keyboards, maskFor } from '@/design-system/masks';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { AutoDraft, ContactData } from '../draft';
import { searchInformationOfCostumesRequest } from '../operations';
import { firstContact } from './contact';

/**
 * The first mask is for the field itself, which has no area code. The second is for a number that
 * arrives with one.
 */
const [phoneMask, wholePhoneMask] = [maskFor('cel-phone', { withDDD: false }), maskFor('cel-phone')];

/** A number from the address book has its area code. It stays for `takePhone`, while keys that no longer fit do nothing. */
function formatTyped(text: string, shown: string) {
  if (wholePhoneMask.isTooLong?.(text)) return shown; // its first digits could be somebody else's number
  // Reduces the text to its digits, to see which of the two masks they fit.
  const digits = wholePhoneMask.raw(wholePhoneMask.format(text, shown));
  // If the short mask keeps all digits, there is no area code: '987654321' becomes '98765-4321'.
  if (digits === phoneMask.raw(digits)) return phoneMask.format(digits);
  // Several signs at once mean a pasted or filled-in number, which goes on with its area code. A
  // single extra key gives back the text already shown.
  return insertedSigns(shown, text) > 1 ? digits : shown;
}

export default function AutoContactScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const query = useAskedOnce(() => searchInformationOfCostumesRequest());
  const known = query.data;
  // Until the first change, the contact comes from the registered data. That change copies the
  // whole contact, so the untouched fields reach the draft too.
  const contact = quote.draft.contactData ?? firstContact(known ?? {});
  const change = (changes: Partial<ContactData>) => quote.change({ contactData: { ...contact, ...changes } });
  const field = (name: keyof ContactData) => ({
    value: contact[name],
    // The area code and phone fields set their own handler after the spread, which replaces this
    // one.
    onChangeText: (text: string) => change({ [name]: text }),
    required: true,
  });
  function takePhone(text: string) {
    // The area code changes only if the text contained one. '11987654321' fills in both fields,
    // while '987654321' leaves the area code as it was.
    const { ddd, phoneNumber } = splitPhone(text);
    change({ phone: phoneMask.format(phoneNumber), ...(ddd && { ddd }) });
  }

  // The customer can go on only after the registered contacts have arrived, since they are sent
  // along. A zero at the start of the area code is dropped, and the code must then be two digits
  // from 1 to 9, so '10' is refused.
  return (
    <QuoteScreen
      quote={quote}
      title="Contato"
      onSubmit={() => void quote.next({ contactData: contact, known })}
      next={known && {}}
    >
      <Loaded query={query}>
        {() => (
          <>
            <SectionHeading>CONFIRME SEUS DADOS DE CONTATO</SectionHeading>
            <TextField
              {...field('ddd')}
              name="ddd"
              label="DDD"
              type="digits"
              maxLength={2}
              onChangeText={(text) => change({ ddd: text.replace(/^0/, '') })}
              customValidation={() => (/^[1-9]{2}$/.test(contact.ddd) ? '' : 'Informe o DDD com dois números')}
            />
            <FieldInput
              {...field('phone')}
              name="cellphone"
              label="Telefone"
              format={formatTyped}
              onChangeText={takePhone}
              check={phoneMask.error}
              inputProps={keyboards.digits}
            />
            <TextField {...field('email')} name="email" label="E-mail" type="email" />
            <Button
              label="Escolher entre meus contatos"
              kind="transparent"
              size="small"
              onPress={() => quote.show('AutoContactListScreen')}
            />
            <Caption>Ao avançar, autorizo o recebimento de notificações.</Caption>
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
