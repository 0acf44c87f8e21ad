/*
 * Checks the code that proves possession of a phone number or e-mail address. The state of the key
 * picks the purpose, which sets both the heading and the operation that receives the code. After a
 * successful check, a kept key goes to keepKey, while other keys are read again and moveOn
 * continues with the newer record.
 */
import { useRef } from 'react';
import { isRefusal, type KovError } from '@/core/errors';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { keepKey, sendCode } from '../claims/actions';
import { formatMaskKey, KEY_KINDS, kindOf } from '../kinds';
import { type KeyScreenProps, moveOn } from '../navigation';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo,
  requestFor,
  validarPosseChaveReivindicacaoDoador,
  validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio,
} from '../operations';
import { KeyScreen } from '../pages/KeyScreen';
import { keyAfter, movedOn } from '../queries';
import type { StateName } from '../states';
import { stateOf } from '../status';

const pageTexts = {
  EMAIL: { title: 'Confirme o e-mail', way: 'para', again: 'Confira também a caixa de spam.' },
  TELEFONE: { title: 'Confirme o celular', way: 'por SMS para', again: 'O SMS pode levar alguns minutos.' },
};

const registering = { heading: 'Cadastrar chave', prove: confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo };
const receiving = { heading: 'Concluir reivindicação', prove: validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio };
const keeping = { heading: 'Manter chave', prove: validarPosseChaveReivindicacaoDoador };
/**
 * States that aren't listed here belong to a plain registration.
 */
const claims: Partial<Record<StateName, typeof registering>> = {
  IN_CLAIM: receiving,
  POSSESSION_GRANTED: receiving,
  POSSESSION_CLAIM: keeping,
};

/** Confirms a phone number or e-mail address with a code, in order to register, claim or keep it. */
export default function DictCodeValidation({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  // A key without a state is looked up as UNKNOWN, which claims doesn't list, so it ends up as
  // registering. POSSESSION_CLAIM gives keeping, for example. Later comparisons with keeping rely
  // on it being this same object.
  const purpose = claims[stateOf(key) ?? 'UNKNOWN'] ?? registering;
  const { heading, prove } = purpose;
  const texts = kindOf(key) === KEY_KINDS.EMAIL ? pageTexts.EMAIL : pageTexts.TELEFONE;
  // A ref is enough, because check stores the newer record here and onDone reads it without
  // needing a render in between.
  const proven = useRef(key);

  // Returning normally means that the code was accepted. A refusal is thrown on at once; after
  // another failure, movedOn is asked first, and the failure is dropped if the key has already
  // left its old state.
  async function check(codigoConfirmacaoPosseChave: string) {
    try {
      await prove({ ...requestFor(key), codigoConfirmacaoPosseChave });
    } catch (failure) {
      // If only the answer got lost, the directory no longer accepts the code.
      if (isRefusal(failure as KovError) || !(await movedOn(key))) throw failure;
    }
    // Only now may it turn out that the key is registered elsewhere.
    if (purpose !== keeping) proven.current = await keyAfter(key, 'ACTIVE');
  }

  // The hint about spam or slow messages comes first, and a new code is sent only if the customer
  // still asks for one.
  async function onResendToken() {
    const question = { title: 'Não recebeu o código?', text: texts.again };
    if (await ask({ ...question, yes: 'Enviar um novo código', no: 'Esperar mais' })) await sendCode(key);
  }

  return (
    <KeyScreen navigation={navigation} heading={heading}>
      <Title size="large">{texts.title}</Title>
      <Paragraph>{`Digite o código que enviamos ${texts.way} ${formatMaskKey(key)}.`}</Paragraph>
      <SmsCode
        check={check}
        onDone={() => (purpose === keeping ? void keepKey(key, navigation) : moveOn(proven.current, navigation))}
      />
      <Button label="Não recebi o código" kind="transparent" onPress={() => void onResendToken()} />
    </KeyScreen>
  );
}
