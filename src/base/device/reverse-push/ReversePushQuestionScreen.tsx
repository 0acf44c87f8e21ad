import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { OtherDevice, type ReversePushParams } from './OtherDevice';

/** Shown on a phone that the customer already uses, when somebody logs in on another device. */
export default function ReversePushQuestionScreen({
  navigation,
  route: { params: forwardParameters = {} },
}: ScreenProps<ReversePushParams>) {
  const recognized = () => navigation.navigate('ReversePushAuthorization', { ...forwardParameters });
  const notRecognized = () => navigation.navigate('ReversePushUnauthorization', { ...forwardParameters });
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={
        <>
          <Button label="Sim, sou eu" onPress={recognized} />
          <Button label="Não reconheço" kind="transparent" onPress={notRecognized} />
        </>
      }
    >
      <Title size="large">Você está entrando no Kov por outro dispositivo?</Title>
      <OtherDevice {...forwardParameters} />
    </ScreenContainer>
  );
}
