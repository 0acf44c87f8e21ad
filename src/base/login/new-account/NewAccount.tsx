/*
 * Renders the login form for one kind of customer at a time and turns what is typed into a login.
 * The params supply the starting kind and field values; from then on both are the screen's own
 * state. Submitting runs enter, which has readForm build credentials from the fields and passes
 * them to signIn with the password and the ending. An error anywhere on that path goes to
 * tellRefusal.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { choose } from '@/journeys/asking/choose';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import type { Credentials } from '../flow/credentials';
import { signIn } from '../flow/sign-in';
import { tellRefusal } from '../flow/tellRefusal';
import { useEnding } from '../flow/useEnding';
import { BrandHeader } from '../screen/BrandHeader';
import { BrandScreen } from '../screen/BrandScreen';
import { FormCard } from '../screen/FormCard';
import { help } from './help';
import { fillForm, formFor, getInitialAccountType, type NewAccountParams, readForm, tipoPessoaOptions } from './person-type';

/** Login with an account that isn't stored on the phone yet. */
export default function NewAccount({ navigation, route: { key = '', params } }: ScreenProps<NewAccountParams>) {
  const ending = useEnding(params, key);
  const { formParameters, editingDisabled } = params;
  const offered = tipoPessoaOptions(params.accountTypesToShow);
  const [kind, setKind] = useState(() => getInitialAccountType(params));
  // One record holds the fields of all kinds, so text typed for one kind is still there after
  // switching to another and back. fillForm runs on the first render only, so later params don't
  // overwrite what was typed.
  const [form, setForm] = useState(() => fillForm(formParameters));
  const password = useRef<SecretFieldHandle>(null);
  const type = formFor(kind, params);

  async function changeKind() {
    const options = offered.map(({ title, description, value }) => ({ label: title, description, value }));
    const chosen = await choose({ title: 'Como você quer entrar?', options });
    // Without a choice the current kind stays. A new kind also changes the key of FormCard, which
    // mounts a new card with a new password field.
    if (chosen) setKind(chosen);
  }

  // A ref and not state, because the error handler in enter must read credentials that are set
  // after the render that created it.
  const client = useRef<Credentials>(undefined);
  async function signInWith(secret: string) {
    // The given holder counts only while editing is disabled, since editable fields may by now
    // name a different account. The result is undefined if a joint account's holder wasn't chosen,
    // and then no login is sent.
    client.current = await readForm(kind, form, params.safeMode, editingDisabled ? formParameters?.holder : undefined);
    if (client.current) await signIn(client.current, secret, ending);
  }
  // In safe mode tellRefusal gets the error and the password field, but no credentials.
  const enter = (secret: string) =>
    run(
      () => onlyFor(secret, signInWith(secret)),
      (error) => tellRefusal(error, password.current, params.safeMode ? undefined : client.current),
    );

  return (
    <BrandScreen header={<BrandHeader isModal={params.presentModal} onLeave={navigation.goBack} />}>
      <Title size="large" color="white">
        {type.formHeader}
      </Title>
      {offered.length > 1 && (
        <PressArea onPress={changeKind} accessibilityHint="Troca o tipo de acesso" style={kindRow}>
          <Label size="small" color="white">
            {type.title}
          </Label>
          <Icon name="ui-chevron-small-down" color="white" />
        </PressArea>
      )}
      <View style={{ height: 16 }} />
      <FormCard key={kind} onSubmit={({ senha }) => enter(senha)}>
        {type.fields.map(({ name, missing, ...field }) => (
          <TextField
            key={name}
            {...field}
            name={name}
            value={form[name]}
            disabled={editingDisabled}
            inlineValidation={false}
            customValidation={(text) => (text ? '' : missing)}
            onChangeText={(text) => setForm((former) => ({ ...former, [name]: text }))}
          />
        ))}
        <SecretField ref={password} name="senha" length={8} {...type.password} />
        <Button label="ENTRAR" debounceTime={500} onPressFormBehavior="submit" />
        {/* In safe mode, the services behind these buttons don't work. */}
        {help[kind]
          ?.filter(({ isThere }) => !params.safeMode && isThere?.() !== false)
          .map(({ label, open }) => (
            <Button key={label} label={label} kind="transparent" size="small" width="auto" onPress={() => open(form)} />
          ))}
      </FormCard>
    </BrandScreen>
  );
}

/**
 * The margin of -8 cancels the padding of 8, so the text lines up with the title above while the
 * area that reacts to a press reaches 8 further on both sides.
 */
const kindRow = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'flex-start',
  gap: 4,
  minHeight: 44,
  marginHorizontal: -8,
  paddingHorizontal: 8,
  borderRadius: 12,
} as const;
