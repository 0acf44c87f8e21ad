import { View } from 'react-native';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovText } from '@/ui-kit/basics/KovText';

/** After a light login fewer functions are available, which this explains. */
export const LightHomeMessage = () => (
  <View accessible style={{ minHeight: 150, alignItems: 'center', justifyContent: 'center', gap: 8 }}>
    <KovIcon name="interface-alert-circle" size={24} />
    <KovText smallTitle> ATENÇÃO </KovText>
    <KovText small style={{ textAlign: 'center' }}>
      {
        'Você pode realizar transações normalmente, porém algumas opções estão em ajustes. \nJá estamos trabalhando para normalizar a situação. :)'
      }
    </KovText>
  </View>
);
