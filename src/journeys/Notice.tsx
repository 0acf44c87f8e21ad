/*
 * Shows a centred illustration with a title and, if given, a text and a button. It keeps no state:
 * `Loaded`, for example, passes in the error's message and a button that fetches again.
 */
import { View } from 'react-native';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';

export interface NoticeProps {
  /**
   * Without a name the illustration for empty content is used, so callers that report a failure
   * should pass another.
   */
  illustration?: string;
  title: string;
  text?: string;
  /** What the customer can do about it. */
  button?: { label: string; onPress(): void };
}

/** Stands where content would be: nothing there yet, nothing found, or something failed. */
export function Notice({ illustration = 'empty-state-icon', title, text, button }: NoticeProps) {
  const styles = useStyles(NoticeStyles);
  return (
    <View style={styles.notice}>
      <Illustration illustration={illustration} size="small" />
      <View style={styles.texts}>
        <Title size="small" style={styles.text}>
          {title}
        </Title>
        {text && (
          <Paragraph size="small" color={styles.softColor} style={styles.text}>
            {text}
          </Paragraph>
        )}
      </View>
      {button && <Button kind="secondary" {...button} style={styles.button} />}
    </View>
  );
}

/**
 * `flexGrow` lets the notice fill a taller container, so that its content stands in the middle.
 * `softColor` is a plain colour for the `color` property and not a style like its neighbours.
 */
const NoticeStyles = createStyles((tokens) => ({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: tokens.SizeSpaceRegular },
  texts: { gap: 4 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'center' },
  softColor: tokens.ColorTextSoft,
}));
