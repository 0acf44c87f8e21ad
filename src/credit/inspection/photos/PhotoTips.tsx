/*
 * Shows advice on taking good photos before the customer reaches the photo list. It loads and
 * changes nothing, and its button is the way on.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../../shared/CreditPage';
import type { PhotoProps } from './photos';

/**
 * The icon name also serves as the row's key, so each tip needs a different one.
 */
const TIPS = [
  { icon: 'lightbulb', label: 'Procure boa luz', description: 'De dia, em lugar aberto e sem reflexos.' },
  { icon: 'car', label: 'Mostre o veículo inteiro', description: 'Limpo, com as portas fechadas e a placa à vista.' },
  { icon: 'ui-camera', label: 'Confira cada foto', description: 'Os números do chassi precisam estar legíveis.' },
];

/**
 * The route's parameters are passed on unchanged, because the photo list needs them to know the
 * vehicle and its inspection.
 */
export default function PhotoTips({ navigation, route }: PhotoProps) {
  return (
    <CreditPage
      heading="Fotos do veículo"
      title="Dicas para tirar as fotos"
      footer={<Button label="Tirar as fotos" onPress={() => navigation.navigate('PhotoList', route.params)} />}
    >
      <CardRows>
        {TIPS.map(({ icon, ...texts }) => (
          <SimpleLine key={icon} prefixIconProps={{ name: icon }} {...texts} />
        ))}
      </CardRows>
    </CreditPage>
  );
}
