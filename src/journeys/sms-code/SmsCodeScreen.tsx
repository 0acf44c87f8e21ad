/*
 * Puts the SMS code field on a full screen that names the phone the code went to. It keeps `phone`
 * and `headerTitle` for itself and hands all other props to `SmsCode` unchanged, so checking and
 * resending stay with the caller.
 */
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { SmsCode, type SmsCodeProps } from './SmsCode';

interface Props extends SmsCodeProps {
  phone: string;
  /** The journey's name, shown in the bar. */
  headerTitle?: string;
}

export const SmsCodeScreen = ({ phone, headerTitle, ...code }: Props) => (
  <ScreenContainer header={<NavbarHeader title={headerTitle} />}>
    <Title size="large">Digite o código que você recebeu</Title>
    <Paragraph>{`Enviamos um SMS para ${phone}.`}</Paragraph>
    <SmsCode {...code} />
  </ScreenContainer>
);
