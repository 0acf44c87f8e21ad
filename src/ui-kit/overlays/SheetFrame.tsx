/*
 * Lays out the shared parts of classic sheets around the content it is given. It takes texts and
 * closing rules from the body, picks the colours of header and buttons by whether the body is
 * critical, and passes everything to SheetPanel. It holds no state, and what a button does is
 * decided by the sheet that uses it.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { a11y } from '@/design-system/box';
import { SheetHead } from '@/design-system/components/overlay/SheetHead';
import { SheetPanel } from '@/design-system/components/overlay/SheetPanel';
import { ButtonBase, type ButtonKind } from '@/design-system/components/press/ButtonBase';
import { createStyles, useStyles } from '@/design-system/theme';
import type { KovButtonProps } from '../basics/KovButton';
import { DEBOUNCE_TIME } from '../basics/KovTouchable';
import { KovPaddedBlock } from '../small/KovPaddedBlock';
import { isCritical, type SheetBody } from './sheet-body';

interface SheetButton extends Pick<KovButtonProps, 'accessibilityLabel' | 'accessibilityHint'> {
  /** Without a title the button is missing. */
  title?: string;
  /**
   * The frame adds no closing of its own, so the handler has to close the sheet if that is wanted.
   */
  onPress(): void;
}

interface Props {
  body: SheetBody;
  /**
   * Replaces the body's icon. Only undefined falls back to that one; an empty string is kept.
   */
  icon?: string;
  iconAlignment?: 'flex-start' | 'center';
  children: ReactNode;
  primary?: SheetButton;
  secondary?: SheetButton;
  /** The content is a list: it scrolls by itself and uses the full width. */
  isList?: boolean;
  /** How both buttons look if the sheet isn't critical. */
  kinds?: ButtonKind[];
}

/**
 * The negative margin of `wide` cancels the panel's padding, so the buttons bring their own 24.
 * `inline` reverses the row, which puts the primary button on the right although it comes first,
 * and wraps when the labels don't fit side by side.
 */
const SheetFrameStyles = createStyles((tokens) => ({
  // The panel already has a padding, which lists don't need.
  wide: { flexShrink: 1, marginHorizontal: -tokens.SizeSpaceLarge },
  content: { flexGrow: 0, flexShrink: 1 },
  buttons: { gap: tokens.SizeSpaceSmall, paddingHorizontal: 24, paddingTop: tokens.SizeSpaceLarge },
  inline: { flexDirection: 'row-reverse', flexWrap: 'wrap' },
  button: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: 14 },
}));

/** The frame of classic sheets: header, close button and up to two buttons. */
export function SheetFrame({ body, icon = body.icon, iconAlignment, children, primary, secondary, isList, ...props }: Props) {
  const { title, lead, description, notDismissable, dismissableByButton, onPressDismiss } = body;
  const styles = useStyles(SheetFrameStyles);
  const critical = isCritical(body);
  const { kinds = ['primary', 'secondary'] } = props;
  // A critical body overrules `kinds`: an informative sheet asks for 'informative' and
  // 'informativeSecondary', but gets the two critical kinds when its body is critical.
  const [first, second] = critical ? (['critical', 'criticalSecondary'] as const) : kinds;

  const header = (
    <SheetHead
      icon={icon}
      news={critical ? 'failed' : 'notice'}
      isIconCentred={iconAlignment === 'center'}
      lead={lead}
      title={title}
    />
  );
  // Callers may pass a button whose title is undefined, as the sheets do for a missing secondary
  // one. It then yields null, and if neither has a title the padded row around them is left out
  // too.
  const button = ({ title: label, ...rest }: SheetButton, kind: ButtonKind) =>
    label ? (
      <ButtonBase {...rest} label={label} kind={kind} size="regular" debounceTime={DEBOUNCE_TIME} style={styles.button} />
    ) : null;

  // The panel is labelled with the first text that isn't empty. The two ways of closing are
  // independent: `notDismissable` removes `onClose`, while `dismissableByButton` alone decides
  // whether the mark gets `onPressDismiss`, so a sheet can offer just the mark.
  return (
    <SheetPanel
      label={title || lead || description}
      onClose={notDismissable ? undefined : onPressDismiss}
      onPressMark={dismissableByButton ? onPressDismiss : undefined}
      markLabel={body.closeLabel}
      head={header}
    >
      <View {...a11y(body)} style={[styles.wide, body.style]}>
        {isList ? (
          children
        ) : (
          <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
            <KovPaddedBlock>{children}</KovPaddedBlock>
          </ScrollView>
        )}
        {(primary?.title || secondary?.title) && (
          <View style={[styles.buttons, body.inline && styles.inline]}>
            {primary && button(primary, first)}
            {secondary && button(secondary, second)}
          </View>
        )}
      </View>
    </SheetPanel>
  );
}
