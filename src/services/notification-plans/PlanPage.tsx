/*
 * Gives the SMS plan screens their common layout: a fixed header, a large title, the content and
 * an optional footer.
 */
import type { ReactNode } from 'react';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  title: string;
  /**
   * Shown between title and content; without it no paragraph is drawn.
   */
  text?: string;
  footer?: ReactNode;
  children: ReactNode;
}

export const PlanPage = ({ title, text, footer, children }: Props) => (
  <ScreenContainer header="Avisos por SMS" footer={footer}>
    <Title size="large">{title}</Title>
    {text && <Paragraph>{text}</Paragraph>}
    {children}
  </ScreenContainer>
);
