import type { ReactNode } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  title: string;
  footer: ReactNode;
  children: ReactNode;
}

export const ClubPage = ({ title, footer, children }: Props) => (
  <ScreenContainer header="Clube de benefícios" footer={footer}>
    <Title size="large">{title}</Title>
    {children}
  </ScreenContainer>
);
