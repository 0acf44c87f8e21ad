/*
 * Shows an assistant's picture with a speech bubble that holds either a warning or the explanation
 * of the step. One local state decides what is open, and the picture and the bubble's buttons
 * change it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  text: string;
  /** Shown first and without being asked for. */
  warning?: string;
  /** The speech bubble is open from the start. */
  display?: boolean;
  /** For long texts. The speech bubble takes the full width. */
  big?: boolean;
}

/** The assistant of the rural credit screens, who explains each step in a speech bubble. Tapping the picture opens it again. */
export function Tonvo({ title, text, warning, display = false, big = false }: Props) {
  const styles = useStyles(TonvoStyles);
  // A warning wins over `display`, and with neither the bubble starts closed. The props count only
  // on the first render: a warning that arrives later doesn't open the bubble unless the component
  // is mounted again. Once closed, the bubble reopens with the step's text, as no handler returns
  // to the warning.
  const [shown, setShown] = useState<'warning' | 'step' | undefined>(warning ? 'warning' : display ? 'step' : undefined);
  const isWarning = shown === 'warning';
  // The column layout applies only while a big bubble is open, so the closed assistant looks the
  // same in both sizes. Without `big`, the bubble takes the remaining width beside the picture.
  return (
    <View style={[styles.assistant, big && shown && styles.big]}>
      <PressArea
        accessibilityLabel={`Tonvo, seu assistente: ${title}`}
        accessibilityState={{ expanded: shown !== undefined }}
        style={styles.offer}
        onPress={() => setShown(shown ? undefined : 'step')}
      >
        <View style={styles.picture}>
          <Illustration illustration="agro_bot" size="auto" />
        </View>
        {!shown && (
          <Label color={styles.linkColor} style={styles.title}>
            {title}
          </Label>
        )}
      </PressArea>
      {shown && (
        <View accessibilityLiveRegion="polite" style={[styles.balloon, !big && styles.beside]}>
          <Title size="xSmall">{isWarning ? 'Atenção' : title}</Title>
          <Paragraph color={styles.textColor}>{isWarning ? warning : text}</Paragraph>
          <View style={styles.buttons}>
            {isWarning && <Button label="Saiba mais" kind="transparent" size="small" onPress={() => setShown('step')} />}
            <Button label="Entendi" kind="transparent" size="small" onPress={() => setShown(undefined)} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * `textColor` and `linkColor` are plain colours passed as props, not style objects. The small top
 * left radius must stay after `borderRadius` in meaning: it overrides that one corner, next to the
 * picture.
 */
const TonvoStyles = createStyles((tokens) => ({
  assistant: { flexDirection: 'row', alignItems: 'flex-start', gap: tokens.SizeSpaceSmall },
  big: { flexDirection: 'column' },
  offer: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: tokens.SizeSpaceSemiregular },
  picture: { width: 64, height: 64 },
  title: { flexShrink: 1 },
  balloon: {
    alignSelf: 'stretch',
    gap: tokens.SizeSpaceSmall,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    borderTopLeftRadius: 4,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  beside: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSmall },
  textColor: tokens.ColorTextDefault,
  linkColor: tokens.ColorLinkDefault,
}));
