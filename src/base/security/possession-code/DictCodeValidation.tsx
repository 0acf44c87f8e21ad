/*
 * Asks for the code that was sent to an e-mail address or a phone and confirms the Pix key with
 * it. The key comes from the route parameters and goes into both requests, the one that confirms
 * and the one that sends a new code. A refusal appears at the field, while success swaps the form
 * for a result within the same screen.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { keyboards } from '@/design-system/masks';
import { choose } from '@/journeys/asking/choose';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirm,
  type KeyRecord,
  gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio as sendNewCode,
} from './operations';

interface Props {
  navigation: Navigation;
  route: { params: { key: KeyRecord } };
}

/**
 * This limits the field, decides when a code is complete and appears in the message about a short
 * code, so the three can't disagree.
 */
const CODE_LENGTH = 6;
const APPLICATION_INITIAL = 'QEL';

const pageTexts = {
  EMAIL: { title: 'Confirme seu e-mail', place: 'o e-mail', again: 'Confira também a caixa de spam.' },
  TELEFONE: { title: 'Confirme seu celular', place: 'o celular', again: 'O SMS pode levar alguns minutos.' },
};

/** An e-mail or a phone becomes a Pix key when its owner gives back the code that was sent there. */
export default function DictCodeValidation({ navigation, route: { params } }: Props) {
  const { codigoIdentificadorUnicoContaBancoCentralBrasil: value, tipoChave } = params.key;
  // Any type of key other than these two gets the texts for a phone, and the next line formats its
  // value as a phone number as well.
  const texts = pageTexts[tipoChave as keyof typeof pageTexts] ?? pageTexts.TELEFONE;
  const shown = tipoChave === 'EMAIL' ? value : StringUtil.formatPhone(value);
  const [isConfirmed, setConfirmed] = useState(false);
  const [error, setError] = useState('');
  const key = {
    siglaSistemaResponsavelAlteracao: APPLICATION_INITIAL,
    codigoIdentificadorUnicoContaBancoCentralBrasil: value,
  };

  async function onResendToken() {
    const isWanted = await choose({
      title: 'Não recebeu o código?',
      text: texts.again,
      options: [{ label: 'Enviar um novo código', iconName: 'ui-update', value: true }],
    });
    // Sending a new code changes nothing on the form, so the result isn't needed and the customer
    // simply goes on typing.
    if (isWanted) await run(() => sendNewCode(key));
  }
  async function onButtonPressed(codigoConfirmacaoPosseChave: string) {
    // The answer to the confirmation has no content that matters here. Turning it into true lets
    // the check below tell success from failure.
    const send = () => confirm({ ...key, codigoConfirmacaoPosseChave }).then(() => true);
    // The message of a failure goes to the field, where it stays until the customer changes the
    // text.
    if (await run(send, ({ message }) => setError(message))) setConfirmed(true);
  }

  const close = navigation.goBack;
  // No other screen is opened for the result, so a single step back from it leaves the whole
  // registration.
  if (isConfirmed) {
    return (
      <ResultScreen
        navigation={navigation}
        onClose={close}
        title="Chave Pix cadastrada"
        text={`Você já pode receber por ${shown}.`}
        next={{ label: 'Concluir', onPress: close }}
      />
    );
  }
  // The button in the footer is outside the form and submits it through onPressFormBehavior. The
  // field keeps digits only, so "12a3" becomes "123", which is too short and gets the message
  // about the 6 digits instead of being sent.
  return (
    <ScreenContainer
      header={
        <KovNavigationHeader
          centerTitle
          title="Cadastro de chave"
          navigation={navigation}
          rightButtons={{ imageName: 'close', accessibilityLabel: 'Fechar', onPress: close }}
        />
      }
      footer={<Button label="CONFIRMAR" width="auto" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">{texts.title}</Title>
      <Paragraph>{`Digite o código que enviamos para ${texts.place} ${shown}.`}</Paragraph>
      <ScreenForm onSubmit={({ validacao }) => void onButtonPressed(validacao)}>
        <FieldInput
          name="validacao"
          label="Código de confirmação"
          size="large"
          maxLength={CODE_LENGTH}
          error={error}
          onChangeText={() => setError('')}
          format={(text) => text.replace(/\D/g, '')}
          customValidation={(code) => (code.length < CODE_LENGTH ? `Digite os ${CODE_LENGTH} números do código` : '')}
          inputProps={keyboards.digits}
        />
      </ScreenForm>
      <Button label="Não recebi o código" kind="transparent" width="auto" onPress={() => void onResendToken()} />
    </ScreenContainer>
  );
}
