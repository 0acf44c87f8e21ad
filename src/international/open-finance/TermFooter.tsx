/*
 * Shows the terms of the transfer as a link under a screen's content.
 */
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { showTerm } from './term';

interface Props {
  canRetry?: boolean;
  /**
   * Runs before the terms open, for instance to track the click.
   */
  onPress?(): void;
}

export const TermFooter = ({ canRetry, onPress }: Props) => (
  <FooterWithLink
    texts={[
      { text: 'A transferência é feita pelo Open Finance. Ao continuar, você concorda com os ' },
      {
        type: 'link',
        text: 'termos e condições.',
        onPress() {
          onPress?.();
          void showTerm(canRetry);
        },
      },
    ]}
  />
);
