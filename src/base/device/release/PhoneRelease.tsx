/*
 * Loads the customer's phones and releases this device with a code sent to the chosen one. While
 * there is no phone to choose, the loading state, the error or a message takes the place of the
 * code step. If params.useFacetec is set, a selfie is the other way; its answer leads to the
 * registration of a phone, to HighRisk or to another try. After the right code, finishRelease asks
 * the bank for the status.
 */
import { SmsCodeStep } from '@/base/shared/SmsCodeStep';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { maskPhone } from '@/journeys/sms-code/maskPhone';
import { checkReleaseCode, findReleasePhones } from '../operations';
import { finishRelease } from './ending';
import { type ReleaseParams, releaseBySelfie, sendPhoneReleaseSms, tellSmsFailure } from './phone-release';

/** Releases this device with a code by SMS, or with a picture of the customer's face. */
export default function PhoneRelease({ navigation, route: { params } }: ScreenProps<ReleaseParams>) {
  const query = useAnswer(findReleasePhones);
  // Without face recognition this is undefined, which removes the selfie from all three places:
  // the button after an error, the message about an empty list and the code step.
  const bySelfie = params.useFacetec
    ? { label: 'Não tenho estes telefones', onPress: () => void releaseBySelfie(navigation, params) }
    : undefined;
  // Covers missing data as well as an empty list. The footer has the selfie button only after an
  // error, because NoPhone offers the selfie itself.
  if (!query.data?.length) {
    return (
      <ScreenContainer
        header={<NavbarHeader />}
        footer={query.error && bySelfie && <Button label="Liberar com selfie" kind="secondary" onPress={bySelfie.onPress} />}
      >
        <Loaded query={query}>{() => <NoPhone navigation={navigation} registerPhone={bySelfie?.onPress} />}</Loaded>
      </ScreenContainer>
    );
  }
  // Only the label loses the country code: "5561999990000" is masked as "61999990000". The id
  // keeps all digits, because sendPhoneReleaseSms skips the first two and reads 61 as the area
  // code.
  const phones = query.data.map(({ codigoTelefone: id }) => ({ id, label: maskPhone(id.slice(2)) }));
  return (
    <SmsCodeStep
      navigation={navigation}
      phones={phones}
      send={({ id }) => sendPhoneReleaseSms(id)}
      check={(codigoLiberacao) => checkReleaseCode({ codigoLiberacao })}
      onDone={() => void finishRelease(navigation, NOT_YET)}
      onSendError={(error) => tellSmsFailure(error, navigation, params)}
      otherWay={bySelfie}
    />
  );
}

/**
 * Shown by finishRelease if the code was accepted but the device isn't authorised yet.
 * PhoneRegistration uses it too.
 */
export const NOT_YET = 'Recebemos seu código, mas a liberação ainda não terminou. Tente de novo em instantes.';

/** After a selfie, the bank may let the customer register a phone. */
const NoPhone = ({ navigation, registerPhone }: { navigation: Navigation; registerPhone?(): void }) => (
  <Message
    iconName="ui-mobile"
    title="Nenhum telefone pode receber o código"
    text={
      registerPhone
        ? 'Tire uma selfie para cadastrar um, ou libere este celular em um caixa eletrônico.'
        : 'Você pode liberar este celular em um caixa eletrônico.'
    }
    action={
      registerPhone
        ? { label: 'Tirar selfie', onPress: registerPhone }
        : { label: 'Ver como liberar', onPress: () => navigation.navigate('AtmOrientationsScreen') }
    }
  />
);
