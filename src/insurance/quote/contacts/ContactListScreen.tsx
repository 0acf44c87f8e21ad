/*
 * Lets the customer choose, add or edit a contact of one kind for the quote. The screen is either
 * a list or a form, and which one follows from `wanted`, from what the source offers and from
 * whether the list is empty. Both ways end in `take`, which tells the insurer first where the
 * source asks for that, then writes the choice into the draft and goes back. Added and edited
 * contacts also go into `addedContacts` of the draft, from which `useContacts` merges them into
 * the list.
 */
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
import { CONTACT_WORDS, type Contact, type ContactKind, useContacts } from './contacts';

const FIELDS = {
  phone: { name: 'phone', label: 'Celular com DDD', type: 'mobile' },
  landline: { name: 'phone', label: 'Telefone fixo com DDD', type: 'phone' },
  email: { name: 'email', label: 'E-mail', type: 'email' },
} as const;

function ContactField({ kind, initial = '' }: { kind: keyof typeof FIELDS; initial?: string }) {
  // The initial text counts only when the field mounts. That suffices, as the way from one form to
  // another leads through the list, which unmounts the field.
  const [text, setText] = useState(initial);
  return <TextField {...FIELDS[kind]} required value={text} onChangeText={setText} />;
}

/** The phones, e-mails or addresses to choose from. A newly added one is selected. */
export default function ContactListScreen(props: FlowProps & { route: { params: { kind: ContactKind } } }) {
  const quote = useQuote(props);
  const { kind } = props.route.params;
  const { kinds } = useContacts(quote);
  // Until the lists have loaded, `kinds` is empty. The fallback then leaves no source and an empty
  // list, so neither form nor buttons appear.
  const { source, list = [], chosen } = kinds.find((each) => each.kind === kind) ?? {};
  const [wanted, setWanted] = useState<'add' | 'edit'>();
  const { add, edit } = source ?? {};
  // An empty list opens the form at once, but only if the source can add.
  const isAdding = Boolean(add) && (wanted === 'add' || list.length === 0);
  const edited = edit && wanted === 'edit' ? chosen : undefined;
  // Back closes a form that the customer opened and shows the list again. A form shown because the
  // list is empty leaves `wanted` undefined, so back leaves the screen.
  useBack(() => (wanted ? setWanted(undefined) : props.navigation.goBack()));

  async function take(contact?: Contact) {
    if (!contact) return;
    const tell = source?.take;
    // `take` of a source may resolve to undefined, which becomes an empty object here. A falsy
    // result of `run` therefore stops the choice, and the draft keeps the earlier contact.
    const told = tell ? await run(async () => (await tell(contact, quote.draft)) ?? {}) : {};
    if (!told) return;
    // `contacts` comes after the spread, so the new choice wins over any `contacts` in the
    // insurer's answer. The choices of the other kinds are copied along.
    quote.change({ ...told, contacts: { ...quote.draft.contacts, [kind]: contact } });
    props.navigation.goBack();
  }

  function keepAdded(change: (all: Contact[]) => Contact[]) {
    const known = quote.draft.addedContacts;
    quote.change({ addedContacts: { ...known, [kind]: change(known?.[kind] ?? []) } });
  }

  async function submit(values: Values) {
    if (!edit || !edited) return register(values);
    const changed = await run(() => edit(edited, values, quote.draft));
    if (!changed) return;
    // Compares with the old id, because the changed contact may come back with another one.
    keepAdded((all) => all.map((each) => (each.id === edited.id ? changed : each)));
    await take(changed);
  }

  async function register(values: Values) {
    const added = add && (await run(() => add(values, quote.draft)));
    if (!added) return;
    // Kept before `take`, so that a contact the insurer has registered stays in the draft even if
    // choosing it fails.
    keepAdded((all) => [...all, added]);
    await take(added);
  }

  const name = source?.name ?? CONTACT_WORDS[kind].name;
  const words = CONTACT_WORDS[kind];
  // Holds the form's heading, or a falsy value for the list. The fields, the heading and the save
  // button below all depend on it.
  const formHeading = edited ? words.edit : isAdding && words.add;
  const options = list.map(({ id, label, description }) => ({ id, label, description }));
  return (
    <QuoteScreen onSubmit={submit} quote={quote} heading={formHeading || name} next={Boolean(formHeading) && { label: 'Salvar' }}>
      {formHeading && kind === 'address' && <AddressFields lookUp={source?.lookUp} />}
      {formHeading && kind !== 'address' && <ContactField kind={kind} initial={edited?.label} />}
      {!formHeading && (
        <>
          <RadioButtonGroup
            accessibilityLabel={name}
            options={options}
            selectedId={chosen?.id}
            onPress={(id) => take(list.find((each) => each.id === id))}
          />
          {edit && chosen && <Button label={words.edit} kind="secondary" onPress={() => setWanted('edit')} />}
          {add && <Button label={words.add} kind="secondary" onPress={() => setWanted('add')} />}
        </>
      )}
    </QuoteScreen>
  );
}
