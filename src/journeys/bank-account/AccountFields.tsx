import { type ReactNode, useState } from 'react';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import { BankField, type OtherBanks } from './BankField';
import { type Bank, isOwnBank, losesNumbers } from './banks';
import { ACCOUNT_KINDS, type AccountKind, accountKinds } from './kinds';

/** What the fields put into the form's record. */
export interface AccountValues {
  banco: Bank;
  /** One of `ACCOUNT_KINDS`. */
  tipoConta: string;
  agencia: string;
  conta: string;
  /** The account is one of the customer's own. */
  sameOwnershipAccount?: boolean;
  /** The holder's, as typed. Absent where the bank knows the holder by the account. */
  cnpjCpf?: string;
}

interface Props {
  initial?: Partial<AccountValues>;
  /** The banks that are offered at once, where they aren't the usual ones. */
  banks?: OptionSection[];
  otherBanks?: OtherBanks;
  /** Said when no bank is chosen. */
  missingBank?: string;
  /** Nobody is asked whose the account is. */
  isHolderKnown?: boolean;
  onBankChange?(bank: Bank): void;
  /** Stands below the bank: how the money gets there. */
  way?: ReactNode;
  kinds?: AccountKind[];
  /** For an owner that decides which kind is chosen. */
  kind?: string;
  onKindChange?(kind: string): void;
  /** What is asked for of branch and account. */
  numbers?: 'both' | 'branch optional' | 'none';
  /** Screen readers say it after the names of branch and account. */
  spokenHint?: string;
}

/** The fields that name an account at any bank, and its holder. */
export function AccountFields({ initial = {}, kinds = accountKinds, numbers: asked = 'both', spokenHint, ...props }: Props) {
  const [bank, setBank] = useState(initial.banco);
  const [numbers, setNumbers] = useState({ agencia: initial.agencia ?? '', conta: initial.conta ?? '' });
  const [ownKind, setKind] = useState(initial.tipoConta ?? ACCOUNT_KINDS.contaCorrente);
  const [isOwn, setOwn] = useState(initial.sameOwnershipAccount ?? false);
  const [document, setDocument] = useState(initial.cnpjCpf ?? '');
  const { kind = ownKind, onKindChange = setKind } = props;
  const isHere = bank !== undefined && isOwnBank(bank);

  function changeBank(next: Bank) {
    if (losesNumbers(bank, next)) setNumbers({ agencia: '', conta: '' });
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
      {props.way}
      <SelectButtons
        name="tipoConta"
        label="Tipo de conta"
        options={kinds}
        stacked
        checkedIds={new Set([kind])}
        onSelect={([chosen]) => chosen && onKindChange(chosen)}
      />
      {asked !== 'none' && (
        <>
          <TextField
            {...number('agencia', branchLabel)}
            key={branchLabel}
            required={asked === 'both'}
            type={isHere ? 'agency' : 'digits'}
            maxLength={isHere ? undefined : 5}
          />
          <TextField {...number('conta', 'Conta com dígito')} required type="account" />
        </>
      )}
      {!isHere && !props.isHolderKnown && (
        <>
          <Switch name="sameOwnershipAccount" label="A conta é minha" value={isOwn} onValueChange={setOwn} />
          {!isOwn && (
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
