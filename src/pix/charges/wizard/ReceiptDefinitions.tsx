/*
 * Lets the customer decide whether the payer may change the amount and until when the charge can
 * be paid. It keeps no state of its own: each change goes to `onChange` as a complete new
 * `Definitions` object, which PixRequestPayerInfo stores and later submits.
 */
import { inBrasiliaText } from '@/core/date';
import { Switch } from '@/design-system/components/choice/Switch';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { bankDay } from '@/journeys/source/bankDay';
import { KovDatePicker } from '@/ui-kit/form/KovDatePicker';
import type { PixCharge } from '../charge';
import { CLASSIC_IN_LINE } from './fields';

export type Definitions = Pick<PixCharge, 'expiry' | 'canChangeRequestValue'>;

/**
 * Worked out when the switch is turned on, giving the customer until the last minute of the next
 * bank day. `expiryMoment` joins the two texts and parses them, so their formats must stay as they
 * are.
 */
const proposed = () => ({ userExpirationDate: bankDay(1), userExpirationTime: '23:59' });

/** Additional options for charges without a due date. */
export function ReceiptDefinitions({ value, onChange }: { value: Definitions; onChange(value: Definitions): void }) {
  // An undefined `expiry` is itself the "off" state, and the bank then gets no expiry time from
  // `termsOf`. An undefined `canChangeRequestValue` looks like "no" on the switch but stays
  // undefined until it is touched, so a change of something else doesn't overwrite it.
  const { expiry } = value;
  return (
    <>
      <SectionHeading>Outras definições desta cobrança</SectionHeading>
      <Switch
        name="canChangeValue"
        label="O valor pode ser alterado?"
        description="Você pode permitir que o pagador altere o valor dessa cobrança."
        value={value.canChangeRequestValue ?? false}
        onValueChange={(canChangeRequestValue) => onChange({ ...value, canChangeRequestValue })}
      />
      <Switch
        label="Pode ser pago até quando?"
        description="Ah! Caso você não informe, esse QR code irá expirar em 24h."
        value={expiry !== undefined}
        onValueChange={(isOn) => onChange({ ...value, expiry: isOn ? proposed() : undefined })}
      />
      {expiry && (
        <>
          <KovDatePicker
            required
            formID="expirationDate"
            label="Pode ser pago até"
            minDate={bankDay()}
            maxDate="31/12/2099"
            value={expiry.userExpirationDate}
            onDateChanged={(userExpirationDate) => onChange({ ...value, expiry: { ...expiry, userExpirationDate } })}
            style={CLASSIC_IN_LINE}
          />
          <KovDatePicker
            required
            mode="time"
            formID="expirationTime"
            label={`Hora da expiração${inBrasiliaText()}`}
            value={expiry.userExpirationTime}
            onDateChanged={(userExpirationTime) => onChange({ ...value, expiry: { ...expiry, userExpirationTime } })}
            style={CLASSIC_IN_LINE}
          />
        </>
      )}
    </>
  );
}
