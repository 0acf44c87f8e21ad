import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { FormPage } from '../pages/FormPage';
import { type Email, EmailPermissionEnum } from './operations';
import { confirmEmailDeletion, saveRegistrationEmail } from './register';
import { EmailPermissionLabelsEnum, translate } from './texts';

const permissions = (Object.keys(EmailPermissionEnum) as (keyof typeof EmailPermissionEnum)[]).map((name) => ({
  code: EmailPermissionEnum[name],
  label: translate(EmailPermissionLabelsEnum[name]),
}));

/** Adds an e-mail address, or changes the one in the route's parameters. */
export default function EmailRegister({ navigation, route }: ScreenProps<{ email?: Email }>) {
  const { email } = route.params;
  const [typed, setTyped] = useState(email?.textoEmail ?? '');
  const [preferencial, prefer] = useState(email?.preferencial ?? false);
  // Undefined leaves an address's permissions as they are, because the bank may not have told them.
  const [listaPermissao, allow] = useState(email ? email.listaPermissao : []);
  const change = { preferencial, textoEmail: typed.trim().toLowerCase(), listaPermissao };
  return (
    <FormPage
      title={email ? 'Alterar e-mail' : 'Adicionar e-mail'}
      action="Salvar"
      onSubmit={() => saveRegistrationEmail(change, email?.codigoSequencia, navigation)}
    >
      <TextField name="email" label="E-mail" type="email" required value={typed} onChangeText={setTyped} />
      <CardRows>
        <Switch label="Usar como principal" value={preferencial} disabled={email?.preferencial} onValueChange={prefer} />
      </CardRows>
      <CardRows title="O que você quer receber">
        {permissions.map(({ code, label }) => (
          <Switch
            key={code}
            label={label}
            value={listaPermissao?.includes(code) ?? false}
            onValueChange={(on) => allow((codes = []) => (on ? [...codes, code] : codes.filter((other) => other !== code)))}
          />
        ))}
      </CardRows>
      {email && !email.preferencial && (
        <Button label="Excluir e-mail" kind="transparent" onPress={() => confirmEmailDeletion(email, navigation)} />
      )}
    </FormPage>
  );
}
