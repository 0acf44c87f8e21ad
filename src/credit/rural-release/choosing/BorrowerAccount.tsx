/*
 * Lets the borrower choose how and into which own account the credit is paid. The payment form
 * decides whether account fields are needed: the linked account is taken as it is, while a typed
 * one is looked up with findHolder first. Either way onConfirm gets the destination with the
 * chosen form and account merged in; this screen saves nothing itself.
 */
import { useState } from 'react';
import { OWN_BANK } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { run } from '@/journeys/task/run';
import { describeAccount, formatNumberWithDigit, readAccount, textoTipoConta } from '../accounts';
import { MovementForm } from '../codes';
import { ReleasePage } from '../ReleasePage';
import type { AllowedRecipientType, CreditDestination } from '../records';
import { type Borrower, definirFormaMovimentacaoContaMutuario } from '../request/recipients';
import { findHolder } from './findHolder';

/**
 * Shared with OtherRecipient, so that both ways of naming a recipient can be called alike.
 */
export interface RecipientProps {
  type: AllowedRecipientType;
  destination: CreditDestination;
  hasChanges?: boolean;
  onConfirm(destination: CreditDestination): void;
}

interface Props extends RecipientProps {
  /** The account linked to the loan, if the bank has named it. */
  linked?: Borrower;
}

/** The borrower chooses one of their own accounts to receive the money. */
export function BorrowerAccount({ type, destination, linked, hasChanges, onConfirm }: Props) {
  // Kept as a number to compare with MovementForm; the radio buttons use strings, so the code is
  // converted both ways.
  const [code, setCode] = useState(destination.codigoFormaMovimentacao);
  // An empty saved branch formats to an empty string, and || then falls back to the user's own
  // branch. With ?? the field would stay empty.
  const [branch, setBranch] = useState(
    formatNumberWithDigit(destination.codigoAgenciaCredito, destination.digitoVerificadorAgenciaCredito) || KovUser.agencia,
  );
  const [account, setAccount] = useState(
    formatNumberWithDigit(destination.numeroContaCredito, destination.digitoVerificadorContaCredito) || KovUser.conta,
  );
  // Choosing the linked form isn't enough: without a linked account the customer still has to type
  // one.
  const isKnown = linked !== undefined && code === MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION;

  async function submit() {
    const paid = definirFormaMovimentacaoContaMutuario(destination, type, code);
    // The spread order matters here and below: the account data must replace any that paid carries
    // over from destination.
    if (isKnown) return onConfirm({ ...paid, ...linked });
    const typed = readAccount(Number(OWN_BANK.code), branch, account);
    const holder = await run(() => findHolder(typed, destination.numeroIdentificadorBeneficiarioCredito));
    // Without a holder nothing is confirmed, and the form stays open with what was typed.
    if (holder) onConfirm({ ...paid, ...holder });
  }

  return (
    <ReleasePage
      hasChanges={hasChanges}
      title="Em qual das suas contas?"
      onSubmit={() => void submit()}
      footer={<Button label="Confirmar" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        name="form"
        options={type.formasMovimentacaoPermitidas.map((form) => ({
          id: String(form.codigoFormaMovimentacaoPermitido),
          label: form.textoDescricaoFormaMovimentacao,
          description:
            linked && form.codigoFormaMovimentacaoPermitido === MovementForm.CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION
              ? describeAccount(linked)
              : textoTipoConta(form),
        }))}
        selectedId={String(code)}
        onSelect={(chosen) => setCode(Number(chosen))}
      />
      {!isKnown && (
        <>
          <TextField name="branch" label="Agência com dígito" type="agency" required value={branch} onChangeText={setBranch} />
          <TextField name="account" label="Conta com dígito" type="account" required value={account} onChangeText={setAccount} />
        </>
      )}
    </ReleasePage>
  );
}
