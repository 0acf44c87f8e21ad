import { type ReactNode, useState } from 'react';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import { BankField } from './BankField';
import { type Bank, bankByBranch, isOwnBank, losesNumbers } from './banks';
import { ACCOUNT_KINDS, type AccountKind, accountKinds } from './kinds';

/** The values that the fields add to the form. */
export interface AccountValues {
  banco: Bank;
  /** One of `ACCOUNT_KINDS`. */
  tipoConta: string;
  agencia: string;
  conta: string;
  /** The account belongs to the customer. */
  sameOwnershipAccount?: boolean;
  /** CPF or CNPJ of the holder, as typed. Absent if the bank can find out the holder itself. */
  cnpjCpf?: string;
}

interface Props {
  initial?: Partial<AccountValues>;
  /** Replaces the list of the most used banks. */
  banks?: OptionSection[];
  otherBanks?(): Promise<OptionSection[]>;
  /** Error text if no bank is chosen. */
  missingBank?: string;
  /** Hides the questions about the holder. */
  isHolderKnown?: boolean;
  /** False if the customer's own document isn't known, so that it has to be typed even for an account of their own. */
  knowsCustomer?: boolean;
  onBankChange?(bank: Bank): void;
  kinds?: AccountKind[];
  /** Replaces the choice of a kind, for example if it depends on what else the customer chooses. */
  kindChoice?: ReactNode;
  /** Which of branch and account number to ask for. */
  numbers?: 'both' | 'branch optional' | 'none';
  /** Read after the labels of branch and account. */
  spokenHint?: string;
}

export function AccountFields({ initial = {}, kinds = accountKinds, numbers: asked = 'both', spokenHint, ...props }: Props) {
  const [bank, setBank] = useState(initial.banco);
  const [numbers, setNumbers] = useState({ agencia: initial.agencia ?? '', conta: initial.conta ?? '' });
  const [kind, setKind] = useState(initial.tipoConta ?? ACCOUNT_KINDS.contaCorrente);
  const [isOwn, setOwn] = useState(initial.sameOwnershipAccount ?? false);
  const [document, setDocument] = useState(initial.cnpjCpf ?? '');
  const { knowsCustomer = true } = props;
  // A saved account may come without its bank. The customer chooses it, but its numbers already have that bank's format.
  const former = bank ?? bankByBranch(initial.agencia);
  const isHere = former !== undefined && isOwnBank(former);

  function changeBank(next: Bank) {
    if (losesNumbers(former, next)) setNumbers({ agencia: '', conta: '' });
    setBank(next);
    props.onBankChange?.(next);
  }
  const number = (name: keyof typeof numbers, label: string) => ({
    name,
    label,
    accessibilityLabel: spokenHint && `${label} ${spokenHint}`,
    value: numbers[name],
    onChangeText: (text: string) => setNumbers((former) => ({ ...former, [name]: text })),
  });
  const branchLabel = isHere ? 'Agência com dígito' : asked === 'both' ? 'Agência sem dígito' : 'Agência (opcional)';

  return (
    <>
      <BankField
        formID="banco"
        initial={initial.banco}
        first={props.banks}
        otherBanks={props.otherBanks}
        missing={props.missingBank}
        onChange={changeBank}
      />
      {props.kindChoice ?? (
        <SelectButtons
          name="tipoConta"
          label="Tipo de conta"
          options={kinds}
          stacked
          checkedIds={new Set([kind])}
          onSelect={([chosen]) => chosen && setKind(chosen)}
        />
      )}
      {asked !== 'none' && (
        <>
          <TextField
            {...number('agencia', branchLabel)}
            key={branchLabel}
            required={asked === 'both'}
            type={isHere ? 'agency' : 'branch'}
          />
          <TextField {...number('conta', 'Conta com dígito')} required type="account" />
        </>
      )}
      {!isHere && !props.isHolderKnown && (
        <>
          {knowsCustomer && <Switch name="sameOwnershipAccount" label="A conta é minha" value={isOwn} onValueChange={setOwn} />}
          {!(knowsCustomer && isOwn) && (
            <TextField
              name="cnpjCpf"
              label="CPF ou CNPJ de quem recebe"
              type="cpfCnpj"
              value={document}
              onChangeText={setDocument}
              required
            />
          )}
        </>
      )}
    </>
  );
}
