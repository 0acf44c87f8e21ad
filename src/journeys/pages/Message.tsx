import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  iconName?: string;
  title: string;
  text?: string;
  /** What the customer can do about it. */
  action?: { label: string; onPress(): void };
}

/** Stands where content would be: nothing there yet, nothing found, or nothing came. */
export function Message({ iconName, title, text, action }: Props) {
  const styles = useStyles(MessageStyles);
  return (
    <View accessibilityLiveRegion="polite" style={styles.message}>
      {iconName && (
        <View style={styles.icon}>
          <Icon name={iconName} size="large" color={styles.iconColor} />
        </View>
      )}
      <Title size="small" style={styles.centred}>
        {title}
      </Title>
      {text && (
        <Paragraph color={styles.textColor} style={styles.centred}>
          {text}
        </Paragraph>
      )}
      {action && <Button {...action} kind="secondary" size="small" style={styles.action} />}
    </View>
  );
}

const MessageStyles = createStyles((tokens) => ({
  message: { alignItems: 'center', gap: tokens.SizeSpaceSmall, padding: tokens.SizeSpaceLarge },
  icon: {
    padding: tokens.SizeSpaceRegular,
    marginBottom: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  iconColor: tokens.ColorIconHighlight,
  centred: { textAlign: 'center' },
  textColor: tokens.ColorTextSoft,
  action: { alignSelf: 'center', marginTop: tokens.SizeSpaceSmall },
}));
