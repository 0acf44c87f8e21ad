import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';

interface Props {
  /** Base64. */
  image?: string;
  name: string;
  description: string;
  accessibilityLabel?: string;
  /** Absent if only this account can log in. */
  onSwitch?(): void;
}

/** Shows which account the password is for. */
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
        isOwn
        source={image ? { base64: image } : undefined}
        label={name}
        description={description}
        rightView={onSwitch && <Icon name="ui-chevron-small-down" color={ColorIconSoft} />}
      />
    </PressArea>
  );
}

// The touch area is larger than the visible part.
const row = { margin: -8, padding: 8, borderRadius: 14 };
