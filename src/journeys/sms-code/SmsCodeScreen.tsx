import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { SmsCode, type SmsCodeProps } from './SmsCode';

export const SmsCodeScreen = ({ phone, ...code }: SmsCodeProps & { phone: string }) => (
  <ScreenContainer header={<NavbarHeader />}>
    <Title size="large">Digite o código que você recebeu</Title>
    <Paragraph>{`Enviamos um SMS para ${phone}.`}</Paragraph>
    <SmsCode {...code} />
  </ScreenContainer>
);
