import { View } from 'react-native';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  title?: string;
  /** Shows a cross instead of an arrow. */
  isModal?: boolean;
  onLeave(): void;
}

/** The header of screens with the brand colour. */
export function BrandHeader({ title, isModal, onLeave }: Props) {
  const leave = (
    <IconButton
      iconProps={{ name: isModal ? 'ui-close-small' : 'ui-back', color: 'white' }}
      accessibilityLabel={isModal ? 'fechar' : 'voltar'}
      style={{ alignSelf: 'center' }}
      onPress={onLeave}
    />
  );
  return (
    <>
      {!isModal && leave}
      <View style={{ flex: 1 }}>
        {title && (
          <Title size="small" color="white" numberOfLines={1}>
            {title}
          </Title>
        )}
      </View>
      {isModal && leave}
    </>
  );
}
