/*
 * Draws the form for a seller's document, bank, branch and account. It holds no values itself:
 * they come from `draft`, and each edit goes to `onChange` as a partial draft that the caller has
 * to merge and pass back.
 */
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { TextField } from '@/design-system/components/field/TextField';
import { BankField } from '@/journeys/bank-account';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import type { SellerDraft } from './seller';

const kinds = [
  { id: 'company', label: 'Loja' },
  { id: 'person', label: 'Pessoa' },
];

interface Props {
  draft: SellerDraft;
  onChange(changes: Partial<SellerDraft>): void;
  /** Only companies sell such goods, so the seller can't be a person. */
  onlyShops?: boolean;
  otherBanks?(): Promise<OptionSection[]>;
}

/** Asks for the seller and the account that the bank will pay. */
export function SellerFields({ draft: { kind, bank, typed }, onChange, onlyShops, otherBanks }: Props) {
  const field = (name: string, label: string) => ({
    name,
    label,
    required: true,
    value: typed[name] ?? '',
    // Sends the whole `typed` record, because a shallow merge would otherwise drop the other
    // fields. With a branch of "0318" already typed, entering an account reports both.
    onChangeText: (text: string) => onChange({ typed: { ...typed, [name]: text } }),
  });
  // The CPF and CNPJ fields take the same place, so their different keys make React mount a new
  // field when `kind` changes. `onlyShops` just hides the buttons; the document field still
  // follows `kind`.
  return (
    <>
      {!onlyShops && (
        <SelectButtons
          label="Vendedor"
          options={kinds}
          checkedIds={new Set([kind])}
          onSelect={([chosen]) => chosen && onChange({ kind: chosen })}
        />
      )}
      {kind === 'person' ? (
        <TextField key="cpf" {...field('kovpickerCpf', 'CPF do vendedor')} type="cpf" />
      ) : (
        <TextField key="cnpj" {...field('kovpickerCnpj', 'CNPJ do vendedor')} type="cnpj" />
      )}
      <BankField
        formID="bank"
        initial={bank}
        onChange={(chosen) => onChange({ bank: chosen })}
        otherBanks={otherBanks}
        missing="Escolha o banco do vendedor."
      />
      <TextField {...field('kovpickerAgency', 'Agência sem dígito')} type="branch" />
      <TextField {...field('kovpickerAccount', 'Conta com dígito')} type="account" />
    </>
  );
}
