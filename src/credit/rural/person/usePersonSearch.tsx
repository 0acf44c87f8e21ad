/*
 * Keeps the document type, the typed number and the search result together, and hands the form
 * both the fields and the functions that act on them. `search` sends the bare number and stores
 * what `personOf` makes of the answer. Each edit goes through `change`, which drops the earlier
 * result.
 */
import { useState } from 'react';
import { formatCnpj, formatCpf } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { TextField } from '@/design-system/components/field/TextField';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { requestGetClientInfo } from './operations';
import { type KnownDocument, knownDocument, type Person, type PersonKind, personOf, typedOf } from './search';

const kinds = [
  { id: 'cpf', label: 'CPF' },
  { id: 'cnpj', label: 'CNPJ' },
];
const fields = {
  cpf: { name: 'cpfInput', label: 'Informe o CPF', type: 'cpf' },
  cnpj: { name: 'cnpjInput', label: 'Informe o CNPJ', type: 'cnpj' },
} as const;

/**
 * An empty number stays empty instead of going through the formatter.
 */
function begin(known: KnownDocument) {
  const { kind, typed } = typedOf(known);
  return { kind, typed: typed && (kind === 'cpf' ? formatCpf(typed) : formatCnpj(typed)) };
}

/** Finds a person or company by CPF or CNPJ. Place `view` in a form whose button calls `search`. */
export function usePersonSearch(known: KnownDocument = {}) {
  // `known` counts on the first render only; later values don't replace what was typed.
  const [{ kind, typed }, setDocument] = useState(() => begin(known));
  // Undefined means no result yet, and `null` means that nobody has this number, which shows the
  // note.
  const [found, setFound] = useState<Person | null>();

  /** A changed number means that the person found before no longer applies. */
  function change(next: { kind: PersonKind; typed: string }) {
    setDocument(next);
    setFound(undefined);
  }

  async function search() {
    const document = knownDocument(kind, typed);
    const answer = await run(() => requestGetClientInfo({ numeroCpfCnpj: String(document.cpfOrCnpj) }));
    const person = answer && personOf(answer.saida?.cliente, kind);
    // Undefined comes from a call without an answer or a customer of the other type, and leaves
    // the result as it was.
    if (person !== undefined) setFound(person);
  }

  // The text handler ignores unchanged text, because `change` would discard the person found.
  const view = (
    <>
      <SelectButtons
        label="Tipo de documento"
        options={kinds}
        checkedIds={new Set([kind])}
        onSelect={([chosen]) => chosen && change({ kind: chosen as PersonKind, typed: '' })}
      />
      <TextField
        key={kind}
        {...fields[kind]}
        required
        value={typed}
        onChangeText={(text) => text !== typed && change({ kind, typed: text })}
      />
      {found && (
        <Card>
          <Avatar label={found.name} caption={kind === 'cpf' ? 'Pessoa física' : 'Empresa'} />
        </Card>
      )}
      {found === null && <Note>Não encontramos ninguém com esse número. Confira e tente de novo.</Note>}
    </>
  );
  return {
    view,
    found: found ?? undefined,
    document: knownDocument(kind, typed),
    search,
    // Keeps the chosen document type.
    clear: () => change({ kind, typed: '' }),
  };
}
