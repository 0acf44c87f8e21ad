/*
 * Gives the steps of the conversion the same frame: header, illustration, title and optional text
 * above the step's own content, with its button in the footer.
 */
import type { ReactNode } from 'react';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  /**
   * Selects the illustration, so 2 shows points_conversion_2. Another step needs an illustration
   * of its own.
   */
  step: 1 | 2 | 3;
  title: string;
  text?: string;
  footer: ReactNode;
  children?: ReactNode;
}

export const ConversionStep = ({ step, title, text, footer, children }: Props) => (
  <ScreenContainer header="Conversão automática" footer={footer}>
    <Illustration illustration={`points_conversion_${step}`} size="small" style={{ alignSelf: 'center' }} />
    <Title size="large">{title}</Title>
    {text && <Paragraph>{text}</Paragraph>}
    {children}
  </ScreenContainer>
);
