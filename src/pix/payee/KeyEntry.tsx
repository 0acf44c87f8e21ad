import { FieldInput } from '@/design-system/components/field/FieldInput';
import { useScreenFormContext } from '@/design-system/form';
import { choose } from '@/journeys/choose';
import { run } from '@/journeys/run';
import { ScreenForm } from '@/journeys/ScreenForm';
import type { PixDraft } from '../payment/draft';
import { KEY_TYPES, type KeyType } from '../shared/key';
import { PAYMENT_ORIGIN } from '../shared/tables';
import { consultIdentifier, NOT_A_KEY } from './consultIdentifier';
import { understandKey } from './resolveKey';

interface Props {
  safeMode?: boolean;
  autoFocus?: boolean;
  /** Gets the payment to whoever the key or code belongs to. */
  onPayment(draft: PixDraft): void;
  /** Wants only the key. Nobody is asked whose it is then. */
  onPixKeySelected?(key: string): void;
}

/** Takes a Pix key of any kind, or a copied code. A button that submits the screen's form looks it up. */
export function KeyEntry({ safeMode, autoFocus, onPayment, onPixKeySelected }: Props) {
  async function find(typed: string) {
    const first = understandKey(typed);
    const chosen = first.is === 'ambiguous' ? await askKind(first.text) : undefined;
    if (first.is === 'ambiguous' && !chosen) return;
    const understood = understandKey(typed, chosen);
    if (understood.is === 'key' && onPixKeySelected) return onPixKeySelected(understood.key);
    const payment = await run(() => consultIdentifier(typed, PAYMENT_ORIGIN.KEY, { safeMode, chosen }));
    if (payment) onPayment(payment);
  }

  return (
    <ScreenForm onSubmit={({ key }) => void find(key)}>
      <KeyField autoFocus={autoFocus} />
    </ScreenForm>
  );
}

function KeyField({ autoFocus }: { autoFocus?: boolean }) {
  const form = useScreenFormContext();
  return (
    <FieldInput
      name="key"
      label="Informe a chave Pix"
      hint="CPF, CNPJ, celular, e-mail, chave aleatória ou Pix Copia e Cola"
      required
      inlineValidation={false}
      customValidation={(typed) => (understandKey(typed).is === 'nothing' ? NOT_A_KEY.text : undefined)}
      inputProps={{
        autoFocus,
        autoCapitalize: 'none',
        autoCorrect: false,
        autoComplete: 'off',
        returnKeyType: 'go',
        onSubmitEditing: () => form?.submit(),
      }}
    />
  );
}

/** Few CPFs look like a phone number too: only the customer knows. */
const askKind = (digits: string) =>
  choose<KeyType>({
    title: `${digits} é um CPF ou um celular?`,
    options: [
      { label: 'CPF', iconName: 'ui-user', value: KEY_TYPES.CPF },
      { label: 'Celular', iconName: 'ui-phone', value: KEY_TYPES.PHONE },
    ],
  });
