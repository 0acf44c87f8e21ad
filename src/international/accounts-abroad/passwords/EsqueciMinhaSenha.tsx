/*
 * Takes a customer without a password through the first two steps of replacing it, both on this
 * screen. The card's number goes to `validateCard`, which returns the phones and keeps the
 * customer's data in the shared store. `sendCode` reads them from there, so it can't come first.
 * It also stores the chosen phone and the first two digits of the code, which `ResetSenha` needs
 * next.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen } from '../frame/AbroadScreen';
import { runAbroad } from '../frame/failures';
import { useRotulos } from '../frame/store';
import type { Telefone } from '../phones/operations';
import { sendCode, validateCard } from './forgotten';
import type { ClienteInternacional } from './operations';

/**
 * Counts digits only, without the spaces that `inFours` adds.
 */
const CARD_LENGTH = 16;
/** Groups the digits in fours, like on the card. */
const inFours = (digits: string) => digits.replace(/(\d{4})(?=\d)/g, '$1 ');

/** Customers who have forgotten their password enter their card's number, and choose the phone for the code. */
export default function EsqueciMinhaSenha({
  navigation,
  route,
}: ScreenProps<{ esqueciMinhaSenhaVindoLogin: ClienteInternacional }>) {
  const rotulos = useRotulos();
  const [numeroCartao, setNumeroCartao] = useState('');
  const [error, setError] = useState('');
  /** Once these have loaded, the second step is shown. */
  const [telefones, setTelefones] = useState<Telefone[]>();
  // The `value` of the selected phone. The radio buttons work with text ids, so it is converted in
  // both directions.
  const [codigoTelefone, setCodigoTelefone] = useState(0);

  async function validarCartao() {
    // An incomplete number is reported at the field, and the bank isn't asked.
    if (numeroCartao.length !== CARD_LENGTH) return setError(rotulos.informeCartao);
    const phones = await runAbroad(() => validateCard(route.params.esqueciMinhaSenhaVindoLogin, numeroCartao));
    // Stops only if the call failed. An empty list is truthy, so it goes on to the second step,
    // which then says that there is no phone.
    if (!phones) return;
    setTelefones(phones);
    // Preselects the first phone. The 0 for an empty list is never sent, because the button is
    // missing in that case.
    setCodigoTelefone(phones[0]?.value ?? 0);
  }

  async function enviarCodigo() {
    // `sendCode` returns nothing, so `true` is what tells success from failure here.
    const isSent = await runAbroad(() => sendCode(codigoTelefone).then(() => true));
    if (isSent) navigation.navigate('ResetSenha');
  }

  if (!telefones) {
    return (
      <AbroadScreen
        title={rotulos.esqueciMinhaSenha}
        footer={<Button key="card" debounceTime={500} label={rotulos.validarCartao} onPress={() => void validarCartao()} />}
      >
        <Paragraph>{rotulos.cartaoDebitoTexto}</Paragraph>
        <FieldInput
          name="cartaoDebito"
          label={rotulos.cartaoDebito}
          value={inFours(numeroCartao)}
          error={error}
          format={(text) => inFours(onlyDigits(text).slice(0, CARD_LENGTH))}
          inputProps={{ keyboardType: 'number-pad' }}
          onChangeText={(text) => {
            // The text arrives with its spaces, but the state holds only digits: "4000 0000 0000
            // 4821" becomes "4000000000004821". Otherwise the length would be 19 and the check in
            // `validarCartao` would fail.
            setNumeroCartao(onlyDigits(text));
            setError('');
          }}
        />
      </AbroadScreen>
    );
  }
  // The two buttons have different keys, so React creates a new one for this step instead of
  // reusing the first.
  return (
    <AbroadScreen
      title={rotulos.esqueciMinhaSenha}
      footer={telefones.length > 0 && <Button key="phone" label={rotulos.enviarCodigo} onPress={() => void enviarCodigo()} />}
    >
      {telefones.length === 0 ? (
        <Message iconName="mobile-phone-close" title={rotulos.nenhumCelular} text={rotulos.nenhumCelularTexto} />
      ) : (
        <>
          <Title size="large">{rotulos.qualCelular}</Title>
          <RadioButtonGroup
            accessibilityLabel={rotulos.qualCelular}
            options={telefones.map(({ value, label }) => ({ id: String(value), label }))}
            selectedId={String(codigoTelefone)}
            onSelect={(chosen) => setCodigoTelefone(Number(chosen))}
          />
        </>
      )}
    </AbroadScreen>
  );
}
