/*
 * Lists the customer's phones and offers, on a press, what the state of that phone allows. The
 * options carry functions as their values: a blocked phone can be reactivated on another screen,
 * while others can be blocked or, as long as the device isn't released, get the release link.
 * Whichever function is chosen is then called with the pressed phone.
 */
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ask } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen } from '../frame/AbroadScreen';
import { failureText, runAbroad } from '../frame/failures';
import { abroad, useRotulos } from '../frame/store';
import { bloquearTelefone, carregarNumerosCadastrados, isBlocked, type Telefone } from './operations';
import { useRelease } from './release';

/** The phones that can receive the bank's codes. The link from an SMS authorises the device here too. */
export default function ListarNumerosCadastrados({ navigation }: ScreenProps) {
  const rotulos = useRotulos();
  const phones = useAnswer(carregarNumerosCadastrados);
  // A release sets this same field in the store, so the screen renders again and the link option
  // drops out of the next choice.
  const isReleased = abroad(({ autorizado }) => isYes(autorizado));
  // Nothing has to happen after a release, as the customer stays in the list. The hook is still
  // needed here, because it also listens for the opened link.
  const { enviouSMSATOB, sendLink } = useRelease(() => {});

  async function block({ value, label }: Telefone) {
    const { bloquearCelular, bloquearCelularPergunta, cancelar } = rotulos;
    if (!(await ask({ title: label, text: bloquearCelularPergunta, yes: bloquearCelular, no: cancelar }))) return;
    await runAbroad(() => bloquearTelefone({ codigoTelefoneHabilitadoCliente: value }));
  }

  async function onOpcoesTelefonePress(phone: Telefone) {
    const option = await choose<(phone: Telefone) => void>({
      title: phone.label,
      closeLabel: rotulos.fechar,
      options: isBlocked(phone)
        ? [
            {
              label: rotulos.reativarCelular,
              iconName: 'mobile-phone-1',
              // The whole phone goes along, because ReativarCelular takes both the key and the
              // label from its route and doesn't load the list.
              value: (blocked) => navigation.navigate('ReativarCelular', { phone: blocked }),
            },
          ]
        : [
            ...(isReleased ? [] : [{ label: rotulos.liberarPorEsteCelular, iconName: 'ui-unlock', value: sendLink }]),
            { label: rotulos.bloquearCelular, iconName: 'ui-lock', value: block },
          ],
    });
    // Without a choice there is no function to call, and nothing happens.
    option?.(phone);
  }

  return (
    <AbroadScreen title={rotulos.smsGerenciarNumeros} onRefresh={renewAnswers}>
      <Paragraph>{rotulos.celularesExplicacao}</Paragraph>
      <LoadedRows
        why={failureText}
        query={phones}
        isPart
        empty={{ iconName: 'mobile-phone-close', title: rotulos.nenhumCelular, text: rotulos.nenhumCelularTexto }}
      >
        {(phone) => (
          <NavigationLine
            key={phone.value}
            label={phone.label}
            description={estadoTelefone(phone, rotulos)}
            prefixIconProps={{ name: isBlocked(phone) ? 'mobile-phone-close' : 'mobile-phone-1' }}
            onPress={() => void onOpcoesTelefonePress(phone)}
          />
        )}
      </LoadedRows>
      {enviouSMSATOB && <Message iconName="ui-mobile" title={rotulos.linkEnviado} text={rotulos.linkEnviadoTexto} />}
    </AbroadScreen>
  );
}

/**
 * Declared below the component, which works because it is read while rendering, after the module
 * has been evaluated.
 */
const estadoTelefone = (phone: Telefone, rotulos: ReturnType<typeof useRotulos>) =>
  isBlocked(phone) ? rotulos.celularBloqueado : rotulos.celularAtivo;
