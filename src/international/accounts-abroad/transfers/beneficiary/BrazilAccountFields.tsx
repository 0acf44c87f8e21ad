/*
 * Asks for a branch and account, and looks up the holder when either field loses focus. A name
 * that is found goes into the beneficiary, and a failure appears under the account field. Because
 * the customer can keep typing during the request, the result is compared with the latest values
 * before it is used.
 */
import { useEffect, useRef, useState } from 'react';
import { TextField } from '@/design-system/components/field/TextField';
import { failureText } from '../../frame/failures';
import { useRotulos } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { getAgenciaContaBrasil } from '../operations';
import { canCheckBranch } from './rules';

interface Props {
  beneficiary: Beneficiary;
  onChange(changes: Beneficiary): void;
}

/** Branch and account number at the bank in Brazil, which returns the holder's name. */
export function BrazilAccountFields({ beneficiary, onChange }: Props) {
  const rotulos = useRotulos();
  const [problem, setProblem] = useState('');
  const { textoAgenciaBeneficiario: agencia = '', textoContaBeneficiario: conta = '' } = beneficiary;
  const required = (text: string) => (text ? undefined : rotulos.campoObrigatorio);
  // A running check keeps the props of the render it started in. This ref gives it access to the
  // current ones. The effect has no dependency list, so it updates the ref after every render.
  const latest = useRef(beneficiary);
  useEffect(() => {
    latest.current = beneficiary;
  });

  function write(changes: Beneficiary) {
    // The message belonged to the previous input, so any change removes it.
    setProblem('');
    onChange(changes);
  }

  async function check() {
    // Leaving a field too early, with no account number or a branch that can't be checked yet,
    // sends nothing.
    if (!conta || !canCheckBranch(agencia)) return;
    // Compares the values at the time of the check with the present ones. If the account was 123
    // at the start and is 1234 when the answer comes, the answer is for another account and is
    // dropped.
    const isUnchanged = (...names: (keyof Beneficiary)[]) => names.every((name) => latest.current[name] === beneficiary[name]);
    const isSameAccount = () => isUnchanged('textoAgenciaBeneficiario', 'textoContaBeneficiario');
    try {
      // The name is written only if it is still what it was at the start. If it was empty and the
      // customer has typed "An" meanwhile, their text stays. A name that was already there and
      // hasn't changed is replaced by the holder's.
      const holder = await getAgenciaContaBrasil({ agencia, conta });
      // Customers may already be typing the name, which comes next.
      if (holder?.nomeTitular && isSameAccount() && isUnchanged('nomeBeneficiario'))
        write({ nomeBeneficiario: holder.nomeTitular });
    } catch (failure) {
      // A failure for an account that has since been edited would confuse the customer, so it is
      // ignored.
      if (isSameAccount()) setProblem(failureText(failure as Error));
    }
  }

  return (
    <>
      <TextField
        name="textoAgenciaBeneficiario"
        label={rotulos.agencia}
        keyboard="checkDigit"
        maxLength={10}
        value={agencia}
        customValidation={required}
        onChangeText={(textoAgenciaBeneficiario) => write({ textoAgenciaBeneficiario })}
        onBlur={() => void check()}
      />
      <TextField
        name="textoContaBeneficiario"
        label={rotulos.account}
        keyboard="checkDigit"
        maxLength={20}
        value={conta}
        error={problem}
        customValidation={required}
        onChangeText={(textoContaBeneficiario) => write({ textoContaBeneficiario })}
        onBlur={() => void check()}
      />
    </>
  );
}
