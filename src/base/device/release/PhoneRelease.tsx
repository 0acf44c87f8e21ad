import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import { SmsCodeStep } from '@/journeys/sms-code/SmsCodeStep';
import { checkReleaseCode, findReleasePhones } from '../operations';
import { finishRelease } from './ending';
import { type ReleaseParams, releaseBySelfie, sendPhoneReleaseSms, tellSmsFailure } from './phone-release';

/** Releases this device with a code by SMS, or with a picture of the customer's face. */
export default function PhoneRelease({ navigation, route: { params } }: ScreenProps<ReleaseParams>) {
  const query = useAnswer(findReleasePhones);
  if (!query.data?.length) {
    return (
      <ScreenContainer header={<NavbarHeader />}>
        <Loaded query={query} empty="drawn">
          {() => <NoPhone navigation={navigation} />}
        </Loaded>
      </ScreenContainer>
    );
  }
  const phones = query.data.map(({ codigoTelefone: id }) => ({ id, label: maskPhone(id.slice(2)) }));
  const bySelfie = { label: 'Não tenho estes telefones', onPress: () => void releaseBySelfie(navigation, params) };
  return (
    <SmsCodeStep
      navigation={navigation}
      phones={phones}
      send={({ id }) => sendPhoneReleaseSms(id)}
      check={(codigoLiberacao) => checkReleaseCode({ codigoLiberacao })}
      onDone={() => void finishRelease(navigation, NOT_YET)}
      onSendError={(error) => {
        tellSmsFailure(error, navigation, params);
        return true;
      }}
      otherWay={params.useFacetec ? bySelfie : undefined}
    />
  );
}

export const NOT_YET = 'Recebemos seu código, mas a liberação ainda não terminou. Tente de novo em instantes.';

const NoPhone = ({ navigation }: { navigation: Navigation }) => (
  <Message
    iconName="ui-mobile"
    title="Nenhum telefone pode receber o código"
    text="Você pode liberar este celular em um caixa eletrônico."
    action={{ label: 'Ver como liberar', onPress: () => navigation.navigate('AtmOrientationsScreen') }}
  />
);
