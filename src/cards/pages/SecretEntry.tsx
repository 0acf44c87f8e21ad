/*
 * Builds a form with a single secret field from a record, and passes what was entered to the
 * record's `onClick`. The caller decides what happens next, so the same screen serves passwords
 * and card codes.
 */
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { SecretField } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { fromRecord } from './fromRecord';
import type { SecretRequest } from './records';

/** A screen that asks for one password or security code. */
export default fromRecord<SecretRequest>(function SecretEntry(request) {
  const { titleHeader, title, description, label, accessibilityLabel, length, labelButton, onClick } = request;
  // The field's name has to stay `secret`, because the submit handler takes the value by that key.
  // The promise is discarded with `void`, so the form doesn't wait for `onClick`.
  return (
    <ScreenContainer header={titleHeader} footer={<Button label={labelButton} debounceTime={500} onPressFormBehavior="submit" />}>
      <Title>{title}</Title>
      {description ? <Paragraph>{description}</Paragraph> : null}
      <ScreenForm onSubmit={({ secret }) => void onlyFor(secret, onClick(secret))}>
        <SecretField name="secret" label={label} accessibilityLabel={accessibilityLabel} length={length} autoFocus />
      </ScreenForm>
    </ScreenContainer>
  );
});
