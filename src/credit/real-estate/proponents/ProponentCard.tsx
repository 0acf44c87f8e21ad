/*
 * Shows one proponent as a card. With `editing` set, it also offers links to change the contact
 * data or remove the person, and the attorney's fields. The main proponent can't be removed.
 */
import { formatCpf, formatPhone, isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { AttorneyFields } from './AttorneyFields';
import type { Attorney } from './attorney';
import type { Proponent } from './operations';

interface Props extends Proponent {
  /** Index in the list, starting at 0. */
  id: number;
  /** Only set while the list is being edited. */
  editing?: { attorney: Attorney; onAttorney(attorney: Attorney): void; onEdit(): void; onRemove(): void };
}

export function ProponentCard({ id, cpf, name, main, email, phone, attorneyCPF, editing }: Props) {
  // An empty phone number skips the formatting and stays empty, so its line says "não informado"
  // like that of a missing email.
  const contacts = { Email: email, Telefone: phone && formatPhone(phone) };
  const lines = [
    `CPF: ${formatCpf(cpf)}`,
    ...Object.entries(contacts).map(([label, text]) => `${label}: ${text || 'não informado'}`),
  ];
  // Left out while editing, because `AttorneyFields` then shows the attorney, including changes
  // not yet sent.
  if (attorneyCPF && !editing) lines.push(`Procurador: ${formatCpf(attorneyCPF)}`);
  return (
    <>
      <CardRows title={`Proponente ${id + 1}`}>
        <SimpleLine label={name} description={lines.join('\n')} />
        {editing && <NavigationLine label="Alterar e-mail e telefone" onPress={editing.onEdit} />}
        {editing && !isYes(main) && <NavigationLine label="Remover da proposta" onPress={editing.onRemove} />}
      </CardRows>
      {editing && <AttorneyFields of={cpf} attorney={editing.attorney} onChange={editing.onAttorney} />}
    </>
  );
}
