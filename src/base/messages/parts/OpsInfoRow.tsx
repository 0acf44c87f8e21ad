import { View } from 'react-native';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovColors } from '@/ui-kit/theme/KovColors';

/** An error message in the middle of a screen. */
export const OpsInfoRow = ({ title = 'Ops!', text = '' }: { title?: string; text?: string }) => (
  <View style={{ flexDirection: 'row' }}>
    <View style={{ flex: 1 }}>
      <KovIcon name="interface-information" size={30} customColor={KovColors.Gray} />
    </View>
    <View style={{ flex: 5 }}>
      <KovText title>{title}</KovText>
      <KovText regular subtitle>
        {text}
      </KovText>
    </View>
  </View>
);
