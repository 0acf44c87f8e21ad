import { View } from 'react-native';
import { PressArea } from '@/design-system/press/PressArea';
import { KovText } from '../basics/KovText';
import { usePalette } from '../theme/usePalette';
import type { Mode } from './modes';

interface Props {
  modes: Mode[];
  selected: number;
  onSelect(index: number): void;
}

/** Lets the customer choose which kind of code to read. */
export function ModeSelector({ modes, selected, onSelect }: Props) {
  const { Secondary_Highlight_Foreground: highlight, Secondary_Foreground: soft } = usePalette();
  return (
    <View accessibilityRole="tablist" style={{ flexDirection: 'row' }}>
      {modes.map(({ itemName }, index) => {
        const isSelected = index === selected;
        return (
          <PressArea
            key={itemName}
            feedback="none"
            accessibilityRole="tab"
            accessibilityState={{ selected: isSelected }}
            onPress={() => onSelect(index)}
            style={{ flex: 1, minHeight: 48, justifyContent: 'center', paddingVertical: 9 }}
          >
            <KovText medium style={{ textAlign: 'center', fontSize: 17, lineHeight: 22, color: isSelected ? highlight : soft }}>
              {itemName}
            </KovText>
            <View
              style={{
                alignSelf: 'center',
                width: 32,
                height: 3,
                borderRadius: 2,
                backgroundColor: isSelected ? highlight : undefined,
              }}
            />
          </PressArea>
        );
      })}
    </View>
  );
}
