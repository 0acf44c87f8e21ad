/*
 * Offers a contact's possible keys as radio buttons and continues with the chosen one. If
 * `directoryKey` can convert it, it goes straight to `payContact`; otherwise the customer can
 * correct it in `PixFixContactInfo` or stay and pick another. A contact without possible keys gets
 * a message that leads to typing one. The route's other parameters are passed along on each of
 * these ways.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import type { PhoneContact } from '@/core/shell';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Card } from '@/design-system/components/card/Card';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { Message } from '@/journeys/pages/Message';
import { goToKey, type PayeeParams } from '../goOn';
import { type ContactKey, directoryKey, keysOf } from './contact-keys';
import { nameOf } from './contacts';
import { PixContactFieldFormat } from './kinds';
import { payContact } from './payContact';

/** Lets the customer choose which number or e-mail address of a contact is the key. */
export default function PixPhoneSelection({ navigation, route }: ScreenProps<PayeeParams & { contact: PhoneContact }>) {
  const { contact, ...params } = route.params;
  // Computed once, so the options stay the same while the screen is open. `keysOf` removes
  // duplicate values, which lets the radio buttons use the value as their id.
  const [keys] = useState(() => keysOf(contact));
  // Phone numbers come before e-mail addresses, so the first number is preselected. Undefined if
  // the list is empty.
  const [chosen, choose] = useState(keys[0]);

  async function goOnWith(option: ContactKey) {
    // `keysOf` is more lenient than this conversion. It keeps `1187654321`, for example, but
    // `directoryKey` wants a 9 after the area code and returns undefined, which leads to the
    // question below.
    const key = directoryKey(option);
    if (key) return payContact(key, navigation, params);
    const { question, example } = PixContactFieldFormat[option.kind];
    const text = `Você pode escolher outra chave ou alterar para um formato válido. Exemplo: ${example}`;
    if (await ask({ title: question, text, yes: 'ALTERAR', no: 'ESCOLHER OUTRA' })) {
      // Passes the cleaned value rather than the label, because the next screen counts its
      // characters to see whether the area code is missing.
      navigation.navigate('PixFixContactInfo', { ...params, kind: option.kind, contactValue: option.value });
    }
  }

  if (!chosen) {
    const action = { label: 'DIGITAR CHAVE', onPress: () => goToKey(navigation, params) };
    return (
      <ScreenContainer header={<NavbarHeader />}>
        <Message
          iconName="ui-user"
          title={`${nameOf(contact)} não tem celular nem e-mail na sua agenda`}
          text="Você pode pagar com qualquer outra chave."
          action={action}
        />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="AVANÇAR" onPress={() => void goOnWith(chosen)} />}>
      <Title size="large">Escolha uma informação:</Title>
      <Paragraph>Ah, não se preocupe! Vamos confirmar se é uma chave Pix.</Paragraph>
      <Card>
        <Avatar label={nameOf(contact)} />
      </Card>
      <RadioButtonGroup
        accessibilityLabel="Escolha uma informação"
        options={keys.map(({ label, value }) => ({ id: value, label }))}
        selectedId={chosen.value}
        onSelect={(id) => choose(keys.find(({ value }) => value === id) ?? chosen)}
      />
    </ScreenContainer>
  );
}
