/*
 * Confirms a customer by a code sent to a registered phone, after two requests in a row: the
 * account challenge, then the phones of its session. Once there are phones, `SmsCodeStep` takes
 * over choosing, sending and checking, and success leads to `NewPassword` in the same session.
 */
import { SmsCodeStep } from '@/base/shared/SmsCodeStep';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { type PasswordParams, useAccountChallenge } from '../client';
import { checkCode, findPhones, sendCode } from '../operations';
import { PasswordHeader } from '../PasswordHeader';

/** Confirms the customer's identity with a code by SMS. */
export default function ChangePasswordWithSMS({ navigation, route: { params } }: ScreenProps<PasswordParams>) {
  const { clientParameters, query } = useAccountChallenge(params);
  const idSessaoAvaliacao = query.data?.idSessaoAvaliacao ?? '';
  // `enabled` holds the request back until the challenge has arrived, so the empty fallback for
  // the session isn't sent.
  const phones = useAnswer(findPhones, { idSessaoAvaliacao }, { enabled: query.data !== undefined });
  // An empty list fails this test as an unfinished request does; the two are told apart below.
  if (phones.data?.length) {
    return (
      <SmsCodeStep
        navigation={navigation}
        phones={phones.data}
        send={({ id }) => sendCode({ idSessaoAvaliacao, idTelefone: id })}
        check={(codigo) => checkCode({ idSessaoAvaliacao, codigo })}
        onDone={() => navigation.replace('NewPassword', { ...params, clientParameters, accountChallengeInfo: query.data })}
      />
    );
  }
  // An empty list is truthy and shows the message. Otherwise `Loaded` follows whichever request is
  // still open, first the challenge and then the phones. It draws nothing itself, because arrived
  // phones lead to the other branches.
  return (
    <ScreenContainer header={<PasswordHeader navigation={navigation} title="Confirme seu celular" />}>
      {phones.data ? (
        <Message
          iconName="ui-mobile"
          title="Nenhum celular cadastrado"
          text="Cadastre seu número em uma agência ou em um caixa eletrônico Kov."
          action={talkToUs}
        />
      ) : (
        <Loaded<unknown> query={query.data ? phones : query}>{() => null}</Loaded>
      )}
    </ScreenContainer>
  );
}
