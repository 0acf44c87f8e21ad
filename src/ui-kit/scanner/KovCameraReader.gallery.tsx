import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovText } from '../basics/KovText';
import { KovCameraReader } from './KovCameraReader';

export default () => {
  const [read, setRead] = useState('Nada ainda');
  return (
    <Sample title="KovCameraReader">
      <KovText numberOfLines={1}>{`Lido: ${read}`}</KovText>
      <View style={{ height: 680 }}>
        <KovCameraReader
          selectorData={[{ itemName: 'QR Code' }, { itemName: 'Código de barras' }, { itemName: 'Cheque' }]}
          onReceivedData={setRead}
          goBackIcon="close"
          onGoBackIconPressed={() => setRead('Voltou')}
        />
      </View>
    </Sample>
  );
};
