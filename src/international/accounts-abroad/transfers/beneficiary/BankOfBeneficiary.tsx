/*
 * Shows the chosen bank as a form field that opens a search instead of accepting text. With a
 * code, the bank is looked up for its name and codes; without one, the field is empty and no
 * lookup is made. Both cases end in the same Field, which takes part in the form's validation.
 */
import { useAnswer } from '@/core/query';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import { useField } from '@/design-system/components/field/useField';
import { useRotulos } from '../../frame/store';
import { getBancoInternacional } from '../operations';

interface Props {
  /** The bank's SWIFT or ABA code. */
  bank?: string;
  onPress(): void;
}

/** The field for the beneficiary's bank. Pressing it opens a search. */
export function BankOfBeneficiary({ bank, onPress }: Props) {
  // The lookup lives in a component of its own because a hook can't be called conditionally.
  return bank ? <Known bank={bank} onPress={onPress} /> : <Field text="" onPress={onPress} />;
}

function Known({ bank, onPress }: { bank: string; onPress(): void }) {
  const { data } = useAnswer(getBancoInternacional, { banco: bank });
  // A bank known as ABCD with clearing code 123 gets the hint "ABCD · ABA 123". Without a clearing
  // code, the filter leaves just "ABCD", with no separator.
  const codes = [bank, data?.codigoCamaraCompensacaoBanco && `ABA ${data.codigoCamaraCompensacaoBanco}`];
  // Until the name arrives, or if the lookup fails, the code is the text, so the field still
  // counts as filled.
  return <Field text={data?.nomeBanco ?? bank} hint={codes.filter(Boolean).join(' · ')} onPress={onPress} />;
}

function Field({ text, hint, onPress }: { text: string; hint?: string; onPress(): void }) {
  const rotulos = useRotulos();
  // The name and label are shared so that the validation and the visible box refer to the same
  // field.
  const frame = { name: 'TrfEUABen_ContaBancoDestino', label: rotulos.selecioneBanco, hint };
  const { error } = useField(
    { ...frame, customValidation: (value) => (value ? undefined : rotulos.campoObrigatorio) },
    { value: text, isEmpty: !text },
  );
  return (
    <PickerBox
      {...frame}
      error={error}
      text={text}
      placeholder="SWIFT / ABA Code"
      iconName="ui-search"
      isOpen={false}
      onPress={onPress}
    />
  );
}
