import { useState } from 'react';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useScreenFormContext } from '@/design-system/form';
import { useTokens } from '@/design-system/theme';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { alertError, run } from '@/journeys/task/run';
import type { KeyType } from '../../shared/key';
import { PAYMENT_ORIGIN } from '../../shared/tables';
import type { PixDraft } from '../draft';
import { askKind } from './askKind';
import { consultIdentifier, NOT_A_KEY } from './consultIdentifier';
import { KeyByKind } from './KeyByKind';
import { understandKey } from './resolveKey';

const NO_CODES = 'Um código Pix só pode ser pago na área Pix. Aqui, informe a chave ou a conta de quem recebe.';

interface Props {
  safeMode?: boolean;
  /** Adds a button, for screens that have none. */
  hasOwnButton?: boolean;
  /** Asks for the type of the key first. */
  byKind?: boolean;
  /** Set it if the payment is made elsewhere. A code can't be paid there, because only the recipient is passed on. */
  onlyKeys?: boolean;
  /** Called with a payment to the owner of the key or code. */
  onPayment(draft: PixDraft): void;
  /** For screens that only need the key. It isn't looked up then. */
  onPixKeySelected?(key: string): void;
}

/** A field for any key or code. It is looked up when the screen's form is submitted. */
export function KeyEntry({ safeMode, hasOwnButton, byKind = false, onlyKeys, onPayment, onPixKeySelected }: Props) {
  const [saysKind, setSaysKind] = useState(byKind);
  const form = useScreenFormContext();

  async function find(typed: string, kind?: KeyType) {
    const first = understandKey(typed, kind);
    if (first.is === 'nothing') {
      if (await offerKinds()) setSaysKind(true);
      else form?.fromTop()[0]?.focus?.();
      return;
    }
    if (first.is === 'code' && onlyKeys) return alertError(NO_CODES);
    const chosen = first.is === 'ambiguous' ? await askKind(first.text) : kind;
    if (first.is === 'ambiguous' && !chosen) return;
    const understood = understandKey(typed, chosen);
    if (onPixKeySelected) return onPixKeySelected(understood.is === 'key' ? understood.key : typed.trim());
    const payment = await run(() => consultIdentifier(typed, PAYMENT_ORIGIN.KEY, { safeMode, chosen }));
    if (payment) onPayment(payment);
  }

  return (
    <ScreenForm onSubmit={({ key, kind }) => void find(key, kind as KeyType)}>
      {saysKind ? <KeyByKind /> : <KeyField hasArrow={hasOwnButton} onlyKeys={onlyKeys} />}
      {saysKind && hasOwnButton && <Button label="AVANÇAR" onPressFormBehavior="submit" />}
    </ScreenForm>
  );
}

function KeyField({ hasArrow, onlyKeys }: { hasArrow?: boolean; onlyKeys?: boolean }) {
  const form = useScreenFormContext();
  const color = useTokens().ColorIconHighlight;
  return (
    <FieldInput
      name="key"
      label="Informe a chave Pix"
      placeholder={hasArrow ? 'CPF, celular, e-mail…' : undefined}
      hint={
        hasArrow
          ? undefined
          : `CPF, CNPJ, celular, e-mail${onlyKeys ? ' ou chave aleatória' : ', chave aleatória ou Pix Copia e Cola'}`
      }
      required
      inlineValidation={false}
      suffix={
        hasArrow && (
          <IconButton iconProps={{ name: 'arrow-forward', color }} accessibilityLabel="Avançar" onPress={() => form?.submit()} />
        )
      }
      inputProps={{
        autoCapitalize: 'none',
        autoCorrect: false,
        autoComplete: 'off',
        returnKeyType: 'go',
        onSubmitEditing: () => form?.submit(),
      }}
    />
  );
}

/** If the text isn't a valid key, offers to choose the type first. */
const offerKinds = () => ask({ ...NOT_A_KEY, yes: 'Escolher o tipo da chave', no: 'Corrigir' });
