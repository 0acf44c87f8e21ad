import { useState } from 'react';
import { OWN_BANK } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { BankField } from './BankField';
import { type Bank, losesNumbers } from './banks';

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

/** By the codes of the bank's servers. */
export const ACCOUNT_KINDS = { contaCorrente: '1', poupanca: '2', pagamento: '3' } as const;

const kinds = [
  { id: ACCOUNT_KINDS.contaCorrente, label: 'Conta corrente' },
  { id: ACCOUNT_KINDS.poupanca, label: 'Poupança' },
  { id: ACCOUNT_KINDS.pagamento, label: 'Pagamento' },
];

/** The fields that name an account at any bank, and its holder. */
export function AccountFields() {
  const [bank, setBank] = useState<Bank>();
  const [numbers, setNumbers] = useState({ agencia: '', conta: '' });
  const [kind, setKind] = useState<string>(ACCOUNT_KINDS.contaCorrente);
  const [isOwn, setOwn] = useState(false);
  const isHere = bank !== undefined && OWN_BANK.is(bank.codigoISPB);

  function changeBank(next: Bank) {
    if (losesNumbers(bank, next)) setNumbers({ agencia: '', conta: '' });
    setBank(next);
  }
  const number = (name: keyof typeof numbers) => ({
    name,
    required: true,
    value: numbers[name],
    onChangeText: (text: string) => setNumbers((former) => ({ ...former, [name]: text })),
  });

  return (
    <>
      <BankField formID="banco" onChange={changeBank} />
      <TextField
        {...number('agencia')}
        key={isHere ? 'agency here' : 'agency'}
        label={isHere ? 'Agência com dígito' : 'Agência sem dígito'}
        type={isHere ? 'agency' : 'digits'}
        maxLength={isHere ? undefined : 5}
      />
      <TextField {...number('conta')} label="Conta com dígito" type="account" />
      <SelectButtons
        name="tipoConta"
        label="Tipo de conta"
        options={kinds}
        stacked
        checkedIds={new Set([kind])}
        onSelect={([chosen]) => chosen && setKind(chosen)}
      />
      {!isHere && (
        <>
          <Switch name="sameOwnershipAccount" label="A conta é minha" value={isOwn} onValueChange={setOwn} />
          {!isOwn && <TextField name="cnpjCpf" label="CPF ou CNPJ de quem recebe" type="cpfCnpj" required />}
        </>
      )}
    </>
  );
}
