import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { Values } from '@/design-system/form';
import { AddressFields } from '@/journeys/address/AddressFields';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { run } from '@/journeys/task/run';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { CONTACT_WORDS, type Contact, type ContactKind } from './contacts';
import { useContacts } from './useContacts';

const fields = {
  phone: <TextField name="phone" label="Celular com DDD" type="phone" required />,
  landline: <TextField name="phone" label="Telefone fixo com DDD" type="phone" required />,
  email: <TextField name="email" label="E-mail" type="email" required />,
};

/** The phones, e-mails or addresses to choose from. One that is added becomes the chosen one. */
export default function ContactListScreen(props: FlowProps & { route: { params: { kind: ContactKind } } }) {
  const quote = useQuote(props);
  const { kind } = props.route.params;
  const { query, kinds } = useContacts(quote);
  const { source, list = [], chosen } = kinds.find((each) => each.kind === kind) ?? {};
  const [wantsNew, setWantsNew] = useState(false);
  const add = source?.add;
  const isAdding = Boolean(add) && (wantsNew || list.length === 0);
  useBack(props.navigation, () => (wantsNew ? setWantsNew(false) : props.navigation.goBack()));

  async function take(contact?: Contact) {
    if (!contact) return;
    const tell = source?.take;
    const told = tell ? await run(async () => (await tell(contact, quote.draft)) ?? {}) : {};
    if (!told) return;
    quote.change({ ...told, contacts: { ...quote.draft.contacts, [kind]: contact } });
    props.navigation.goBack();
  }

  async function register(values: Values) {
    const added = add && (await run(() => add(values, quote.draft)));
    if (!added) return;
    const known = quote.draft.addedContacts;
    quote.change({ addedContacts: { ...known, [kind]: [...(known?.[kind] ?? []), added] } });
    void query.refetch();
    await take(added);
  }

  const name = source?.name ?? CONTACT_WORDS[kind].name;
  const addLabel = CONTACT_WORDS[kind].add;
  const options = list.map(({ id, label, description }) => ({ id, label, description }));
  return (
    <QuoteScreen onSubmit={register} quote={quote} heading={isAdding ? addLabel : name} next={isAdding && { label: 'Salvar' }}>
      {isAdding ? (
        kind === 'address' ? (
          <AddressFields lookUp={source?.lookUp} />
        ) : (
          fields[kind]
        )
      ) : (
        <>
          <RadioButtonGroup
            accessibilityLabel={name}
            options={options}
            selectedId={chosen?.id}
            onSelect={(id) => take(list.find((each) => each.id === id))}
          />
          {add && <Button label={addLabel} kind="secondary" width="auto" onPress={() => setWantsNew(true)} />}
        </>
      )}
    </QuoteScreen>
  );
}
