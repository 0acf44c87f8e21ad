/*
 * Shows a fixed card of three tips for photographing a document; it takes no props and each text
 * doubles as its own key.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

const tips = ['Escolha um lugar bem iluminado', 'Evite sombras no documento', 'Confira se os dados estão legíveis'];

export const PhotoTips = () => (
  <CardRows title="Dicas para uma boa foto:">
    {tips.map((tip) => (
      <SimpleLine key={tip} label={tip} prefixIconProps={{ name: 'check' }} />
    ))}
  </CardRows>
);
