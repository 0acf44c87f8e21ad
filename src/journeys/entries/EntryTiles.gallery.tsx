import { Card } from '@/design-system/components/card/Card';
import { Sample } from '@/design-system/gallery';
import { EntryTiles } from './EntryTiles';

const navigation = {} as never;
const tile = (label: string, iconName: string) => ({ id: label, label, iconName, target() {} });

export default () => (
  <Sample title="EntryTiles">
    <EntryTiles
      navigation={navigation}
      entries={[tile('Pix', 'pix-outline'), tile('Pagar', 'barcode'), { ...tile('Cartões', 'credit-card'), badge: 2 }]}
    />
    <Card>
      <EntryTiles
        onCard
        navigation={navigation}
        entries={[
          { ...tile('Casa', 'ui-home'), isOwned: true },
          tile('Vida', 'ui-fave'),
          tile('Auto', 'car'),
          tile('Dental', 'cf-health'),
          tile('Ver mais', 'add'),
        ]}
      />
    </Card>
  </Sample>
);
