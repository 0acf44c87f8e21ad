import type { ReactNode } from 'react';
import { View } from 'react-native';
import { inOneLine } from '@/core/errors';
import { NewsMark } from '@/design-system/components/icon/NewsMark';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { type Action, ActionButton } from './ActionButton';
import { Note } from './Note';

interface Props {
  iconName?: string;
  /** An illustration instead of the icon. */
  picture?: ReactNode;
  title: string;
  text?: string;
  action?: Action;
  /** The rest of the screen is there, so it only takes one row. */
  isPart?: boolean;
  testID?: string;
}

/** Replaces missing content: nothing there yet, nothing found, or an error. */
export function Message({ iconName, picture, title, text, action, isPart, testID }: Props) {
  const styles = useStyles(MessageStyles);
  const drawn = sentenceCase(title);
  if (isPart) {
    return (
      <View testID={testID} accessibilityLiveRegion="polite">
        <Note iconName={iconName} action={action}>
          {inOneLine({ title: drawn, subject: text })}
        </Note>
      </View>
    );
  }
  return (
    <View testID={testID} accessibilityLiveRegion="polite" style={styles.message}>
      {picture ?? (iconName && <NewsMark name={iconName} style={styles.icon} />)}
      <Title size="small" accessibilityLabel={drawn === title ? undefined : title} style={styles.centred}>
        {drawn}
      </Title>
      {text && (
        <Paragraph soft style={styles.centred}>
          {text}
        </Paragraph>
      )}
      {action && <ActionButton {...action} style={styles.action} />}
    </View>
  );
}

const MessageStyles = createStyles((tokens) => ({
  message: { alignItems: 'center', gap: tokens.SizeSpaceSmall, padding: tokens.SizeSpaceLarge },
  icon: { marginBottom: tokens.SizeSpaceSmall },
  centred: { textAlign: 'center' },
  action: { alignSelf: 'center', marginTop: tokens.SizeSpaceSmall },
}));
