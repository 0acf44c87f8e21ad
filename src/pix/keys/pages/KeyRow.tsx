/*
 * Draws one row with an icon and texts that becomes pressable when it gets an action. The action
 * supplies the press handler of the whole row, the icon at its end and the hint that is read
 * aloud.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { useTokens } from '@/design-system/theme';

interface Props {
  iconName: string;
  label: string;
  description?: string;
  /** Only needed if the texts sound wrong when read aloud. */
  spoken?: string;
  /** Makes the row clickable. */
  action?: { iconName: string; hint: string; onPress(): void };
}

export function KeyRow({ iconName, label, description, spoken, action }: Props) {
  const { ColorIconHighlight } = useTokens();
  // Without `spoken` the row sets no label of its own. With "Chave 123" and the hint "Copiar." it
  // reads "Chave 123. Copiar."; without an action the missing hint is filtered out, so no
  // separator is left over.
  return (
    <ContainerLine accessibilityLabel={spoken && [spoken, action?.hint].filter(Boolean).join('. ')} onPress={action?.onPress}>
      <LineBody
        prefixIconProps={{ name: iconName }}
        label={label}
        description={description}
        suffix={
          action && (
            <View role="img" accessibilityLabel={action.hint}>
              <Icon name={action.iconName} color={ColorIconHighlight} />
            </View>
          )
        }
      />
    </ContainerLine>
  );
}
