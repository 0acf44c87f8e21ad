/*
 * Logs in with an account typed in by hand. The account type supplies the heading, the text fields
 * and the password settings; on submit, `readForm` turns the values into credentials, and these go
 * to `signIn` with the password. Field names in the account types must therefore match the keys
 * that `readForm` reads.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form/core';
import { run } from '@/journeys/run';
import { SecretField } from '@/journeys/SecretField';
import { accountTypes } from './account-types';
import { BrandScreen } from './BrandScreen';
import type { Credentials } from './credentials';
import { chooseHolder, signIn } from './sign-in';

const digits = StringUtil.keepOnlyNumbers;

/** Reads who logs in from the filled form. */
async function readForm(type: string, values: Values): Promise<Credentials | undefined> {
  switch (type) {
    case 'pf':
      // Removes the hyphen before the check digit, so "1234-5" is looked up as "12345". A string
      // pattern replaces just the first match.
      return chooseHolder(values.dependenciaOrigem.replace('-', ''), values.numeroContratoOrigem.replace('-', ''));
    case 'pj':
      return { mode: 'PJ', enterpriseKey: values.chave.toUpperCase() };
    case 'nc':
      return { mode: 'NC', cpf: digits(values.cpfNaoCorrentista) };
    default:
      return { mode: 'AAI', chave: values.chaveCliente.toUpperCase() };
  }
}

interface Props {
  navigation: Navigation;
  route: { params?: any };
}

export default function NewAccount({ navigation }: Props) {
  const [type] = useState(accountTypes[0]);
  const enter = (values: Values) =>
    run(async () => {
      const who = await readForm(type.value, values);
      // `readForm` may give undefined, as its return type says for `chooseHolder`; then nothing is
      // sent and the customer stays on the form.
      if (who) await signIn(who, values.senha);
    });
  // `missing` is split off from the field's properties because it is the message for an empty
  // field, not a property of `TextField`. The validation returns an empty string for a filled
  // field, which means no error.
  return (
    <BrandScreen
      onSubmit={enter}
      header={
        <IconButton iconProps={{ name: 'ui-back', color: 'white' }} accessibilityLabel="voltar" onPress={navigation.goBack} />
      }
    >
      <Title size="large" color="white">
        {type.formHeader}
      </Title>
      {type.fields.map(({ missing, ...field }) => (
        <TextField key={field.name} {...field} inlineValidation={false} customValidation={(text) => (text ? '' : missing)} />
      ))}
      <SecretField name="senha" length={8} {...type.password} />
      <Button label="Entrar" width="auto" onPressFormBehavior="submit" />
    </BrandScreen>
  );
}
