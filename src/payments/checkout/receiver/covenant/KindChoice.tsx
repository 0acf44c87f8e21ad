/*
 * Offers the payment methods as checkboxes. The parent owns the list: ticks are derived from
 * checked, and each change returns a complete new list in which unticked methods remain with
 * checked set to false.
 */
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import type { KindEntry } from './kinds';

/**
 * Puts the subtitle and the key on separate lines and leaves out what is missing; with neither,
 * there is no description.
 */
const describe = ({ subtitle, pixKey }: KindEntry) =>
  [subtitle, pixKey && `${pixKey.pixKeyType}: ${pixKey.pixKeyName}`].filter(Boolean).join('\n') || undefined;

export const KindChoice = ({ kinds, onChange }: { kinds: KindEntry[]; onChange(kinds: KindEntry[]): void }) => (
  <CheckboxGroup
    accessibilityLabel="Formas de recebimento"
    missing="Escolha ao menos uma forma de recebimento."
    options={kinds.map((kind) => ({ id: kind.paymentKindCode, label: kind.title, description: describe(kind) }))}
    checkedIds={new Set(kinds.filter(({ checked }) => checked).map(({ paymentKindCode }) => paymentKindCode))}
    onCheck={(ids) => onChange(kinds.map((kind) => ({ ...kind, checked: ids.has(kind.paymentKindCode) })))}
  />
);
