import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';

interface Props {
  /** Base64 text. */
  image?: string;
  name: string;
  description: string;
  accessibilityLabel?: string;
  /** Absent where only this account may log in. */
  onSwitch?(): void;
}

/** Whose password the card asks for. */
export function AccountHeading({ image, name, description, accessibilityLabel, onSwitch }: Props) {
  const { ColorIconSoft } = useTokens();
  return (
    <PressArea
      onPress={onSwitch}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={onSwitch && 'Troca de conta'}
      style={row}
    >
      <Avatar
        source={image ? { base64: image } : undefined}
        label={name}
        description={description}
        rightView={onSwitch && <Icon name="ui-chevron-small-down" color={ColorIconSoft} />}
      />
    </PressArea>
  );
}

// Its touch area reaches over the edge of what it shows.
const row = { margin: -8, padding: 8, borderRadius: 14 };
