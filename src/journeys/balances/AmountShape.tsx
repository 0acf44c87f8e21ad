import { View } from 'react-native';
import { inLanguage } from '@/design-system/translations/language';

/** In place of a large amount that is still loading. */
export const AmountShape = ({ onBrand = false }: { onBrand?: boolean }) => (
  <View
    role="progressbar"
    accessibilityLabel={inLanguage('Carregando', 'Loading')}
    style={{
      width: 180,
      height: 28,
      marginVertical: 8,
      borderRadius: 14,
      backgroundColor: onBrand ? 'rgba(255, 255, 255, 0.16)' : 'rgba(16, 40, 47, 0.08)',
    }}
  />
);
