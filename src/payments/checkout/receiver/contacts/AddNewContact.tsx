/*
 * Collects a new contact's document, name and optional details, and passes them on to the address
 * screen. A valid document triggers a lookup that suggests the name. On submit the values are
 * formatted and checked against the existing contacts, and a known contact is offered instead of a
 * second one. The typed values share one state object, while a ref remembers the last suggested
 * name to tell it from a typed one.
 */
import { useRef, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { optional } from '@/core/query';
import { capitalizeWithExceptions, formatCnpj, formatCpf, isValidCnpj, isValidCpf, onlyDigits } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { TextField } from '@/design-system/components/field/TextField';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { useTrackedView } from '../../shared/tracking';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { existingContact, type FormattedContact, type NewContactParams } from './contact';
import { getDocumentName } from './operations';

const KINDS = [
  { id: 'cpf', label: 'CPF' },
  { id: 'cnpj', label: 'CNPJ' },
];
const EMPTY = { document: '', name: '', nickname: '', email: '', phone: '' };

/**
 * The document that doesn't apply is set to 0, which counts as missing in later checks. The phone
 * is also split: "(11) 5555-0000" gives "11" and "55550000", and an empty phone gives two empty
 * strings.
 */
function contactOf({ document, phone, ...typed }: typeof EMPTY, isPerson: boolean): FormattedContact {
  const digits = onlyDigits(phone);
  return {
    ...typed,
    cpf: isPerson ? formatCpf(document) : 0,
    cnpj: isPerson ? 0 : formatCnpj(document),
    phone,
    ddd: digits.slice(0, 2),
    phoneWithoutDdd: digits.slice(2),
  };
}

const wantsExisting = () =>
  ask({
    icon: 'user-check',
    title: 'Este contato já existe',
    text: 'Você já tem um contato com este documento.',
    yes: 'Ver contato',
    no: 'Informar outro documento',
  });

export default function AddNewContact({ navigation, route }: ScreenProps<NewContactParams>) {
  useTrackedView(route);
  const [kind, setKind] = useState<'cpf' | 'cnpj'>('cpf');
  const [typed, setTyped] = useState(EMPTY);
  const foundName = useRef('');
  const label = kind.toUpperCase();
  const field = (name: keyof typeof EMPTY) => ({
    name,
    value: typed[name],
    // Merges into the latest state, so a name that arrives from the lookup in the meantime isn't
    // overwritten by older values.
    onChangeText: (text: string) => setTyped((before) => ({ ...before, [name]: text })),
  });

  /** Suggests a name for the document. If it can't be loaded the customer types it, and a typed name is never replaced. */
  async function typeDocument(document: string) {
    const former = foundName.current;
    // A name equal to the last suggestion belongs to the former document and is cleared. One that
    // the customer typed or edited differs from it and stays.
    setTyped((before) => ({ ...before, document, name: before.name === former ? '' : before.name }));
    const cpfCnpj = onlyDigits(document);
    const isValid = kind === 'cpf' ? isValidCpf : isValidCnpj;
    // This runs on each change of the text, so an incomplete or invalid document ends here without
    // a request.
    if (!isValid(cpfCnpj)) return;
    const name = capitalizeWithExceptions((await optional(getDocumentName({ cpfCnpj })))?.nome);
    foundName.current = name;
    // The customer may have gone on typing during the request. The name is used if the document is
    // still the same and the name field is still empty, so a late answer for a former document
    // doesn't fill it.
    setTyped((now) => (now.document === document && !now.name ? { ...now, name } : now));
  }

  async function submit() {
    const contactDataFormatted = contactOf(typed, kind === 'cpf');
    // The object around the result separates two cases: no existing contact gives an object with
    // an empty known, while a failed check gives nothing and ends the submission.
    const checked = await run(async () => ({ known: await existingContact(contactDataFormatted) }));
    if (!checked) return;
    if (!checked.known) return navigation.navigate('NewContactAddress', { ...route.params, contactDataFormatted });
    if (!(await wantsExisting())) return;
    // This screen is left first, and then the known contact goes to the callback from the route,
    // if there is one.
    navigation.goBack();
    route.params.onNavigateBackToContactsHome?.(checked.known);
  }

  return (
    <Page title="Novo contato" next={{ label: NEXT }}>
      <SelectButtons
        accessibilityLabel="Tipo de documento"
        options={KINDS}
        checkedIds={new Set([kind])}
        onSelect={() => {
          // Everything typed is discarded along with the old kind. The form's key changes too, so
          // React mounts its fields anew and no state inside them carries over.
          setKind(kind === 'cpf' ? 'cnpj' : 'cpf');
          setTyped(EMPTY);
        }}
      />
      <ScreenForm key={kind} onSubmit={() => void submit()}>
        <TextField
          {...field('document')}
          onChangeText={(text) => void typeDocument(text)}
          required
          label={label}
          type={kind}
          accessibilityHint={`Toque duas vezes para informar o ${label}. Ao inserir o ${label} será recuperado o nome correspondente ao contato.`}
        />
        <TextField
          {...field('name')}
          required
          label="Nome"
          maxLength={60}
          customValidation={(text = '') => (text.trim() ? '' : 'Informe o nome')}
        />
        <TextField {...field('nickname')} label="Apelido (opcional)" maxLength={30} />
        <TextField {...field('email')} label="E-mail (opcional)" type="email" />
        <TextField {...field('phone')} label="Telefone (opcional)" type="phone" />
      </ScreenForm>
    </Page>
  );
}
