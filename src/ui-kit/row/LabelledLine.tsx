import { View } from 'react-native';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useTokens } from '@/design-system/theme';

interface Props {
  label: string;
  leftIcon?: { name?: string; accessibilityLabel?: string };
}

/** A caption on its own line. An empty one keeps its height. */
export function LabelledLine({ label, leftIcon }: Props) {
  const { SizeSpaceRegular } = useTokens();
  const name = typeof leftIcon?.name === 'string' ? leftIcon.name : '';
  return (
    <View style={{ marginBottom: SizeSpaceRegular }}>
      <SimpleLine label={label || ' '} prefixIconProps={name ? { ...leftIcon, name } : undefined} />
    </View>
  );
}
