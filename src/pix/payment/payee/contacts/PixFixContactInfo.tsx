/*
 * Lets one value be corrected and then hands it to `payContact`. `directoryKey` both validates the
 * field and converts its text, so whatever passes validation has a format that can be looked up.
 * The kind of contact entry selects the texts and the mask.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { formatPhone } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import type { PayeeParams } from '../goOn';
import { type ContactKind, directoryKey } from './contact-keys';
import { PixContactFieldFormat } from './kinds';
import { payContact } from './payContact';

/** Lets the customer correct a contact's number or e-mail for this payment. The address book isn't changed. */
export default function PixFixContactInfo({
  navigation,
  route,
}: ScreenProps<PayeeParams & { kind: ContactKind; contactValue: string }>) {
  // `kind` and `contactValue` matter only here; the remaining parameters go on to `payContact`.
  const { kind, contactValue, ...params } = route.params;
  const { label, tip, type, question } = PixContactFieldFormat[kind];
  // The field would take the number's first digits for its area code.
  const lacksAreaCode = kind === 'phone' && contactValue.length < 10;
  // A phone value of `987654321` has 9 digits, so the field starts empty and the paragraph shows
  // the number instead. `1187654321` has 10 and is filled in, but `directoryKey` refuses it until
  // the 9 after the area code is added.
  const [value, setValue] = useState(lacksAreaCode ? '' : contactValue);
  // Undefined means that the value still needs correcting. A phone number such as `11987654321`
  // gets `COUNTRY_CODE` put in front.
  const keyOf = (value: string) => directoryKey({ kind, value });
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
      <Title size="large">{question}</Title>
      {lacksAreaCode && <Paragraph>Na sua agenda está {formatPhone(contactValue)}, sem o DDD.</Paragraph>}
      <ScreenForm onSubmit={({ value }) => void payContact(keyOf(value) ?? value, navigation, params)}>
        <TextField
          name="value"
          label={label}
          hint={tip}
          type={type}
          value={value}
          onChangeText={setValue}
          required
          customValidation={(value) => (keyOf(value) ? undefined : tip)}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
