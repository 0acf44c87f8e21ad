import type { Navigation } from '@/core/navigation';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';

export const TermsFooter = ({ navigation }: { navigation: Navigation }) => (
  <FooterWithLink
    texts={[
      { text: 'Ao confirmar, declaro ter conhecimento dos ' },
      { type: 'link', text: 'Termos e condições.', onPress: () => navigation.navigate('TermoAdesao') },
    ]}
  />
);
