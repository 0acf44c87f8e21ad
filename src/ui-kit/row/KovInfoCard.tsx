/*
 * Draws a campaign card: an icon that may move, a title and description that may contain HTML, and
 * up to two text buttons. The card keeps no state; pressing something just calls the handler from
 * the props, and the card stays until its parent stops rendering it. Closing is offered in one of
 * two forms, a text button if there is a `closeLabel`, otherwise a cross if there is an
 * `onCloseAction`.
 */
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { Moving } from '@/design-system/components/feedback/Moving';
import type { MovingProps } from '@/design-system/components/feedback/round';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';

export interface KovInfoCardProps extends Box {
  icon?: string;
  /**
   * Has no effect without an `icon`, since there is nothing to move.
   */
  iconMotion?: MovingProps;
  /** Title and description may contain HTML, because the bank's campaigns do. */
  title?: string;
  description?: string;
  /**
   * Shown in sentence case, while screen readers get the text as it was passed. The same goes for
   * `closeLabel`.
   */
  buttonLabel?: string;
  /**
   * Called without the press event, like `onCloseAction`, so a handler with optional parameters
   * can be passed directly.
   */
  buttonAction?(): void;
  /** Without it there is no close button. */
  onCloseAction?(): void;
  /** Adds a text button that closes the card too. */
  closeLabel?: string;
}

/**
 * Two buttons share a line while they fit and wrap otherwise, and `maxWidth` keeps a long label
 * inside the card. Their height of 44 makes them easy to hit but adds empty space around the text;
 * the negative margin takes some of it back at the bottom.
 */
const KovInfoCardStyles = createStyles((tokens) => ({
  card: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundEmphasisSoft,
  },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: tokens.SizeSpaceLarge },
  button: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 44,
    justifyContent: 'center',
    marginBottom: -tokens.SizeSpaceSmall,
  },
  label: { ...textStyle(16, '600'), color: tokens.ColorIconWarning },
  iconColour: tokens.ColorIconWarning,
}));

/** A card that invites the customer to do something. The screen has to hide it. */
export function KovInfoCard(props: KovInfoCardProps) {
  const { icon, iconMotion, title, description, buttonLabel, buttonAction, onCloseAction, closeLabel, style } = props;
  const styles = useStyles(KovInfoCardStyles);
  // Built once, so that the moving and the still variant show the same element and differ just in
  // the `Moving` around it.
  const drawn = icon && <KovIcon name={icon} customColor={styles.iconColour} />;
  return (
    <View {...a11y(props)} style={[styles.card, style]}>
      {drawn && <View>{iconMotion ? <Moving {...iconMotion}>{drawn}</Moving> : drawn}</View>}
      <View style={styles.texts}>
        {title ? (
          <KovText smallTitle convertHtml>
            {title}
          </KovText>
        ) : null}
        {description ? (
          <KovText small secondaryText convertHtml>
            {description}
          </KovText>
        ) : null}
        <View style={styles.buttons}>
          {buttonLabel && (
            <KovTouchable accessibilityLabel={buttonLabel} type="opacity" onPress={() => buttonAction?.()} style={styles.button}>
              <KovText style={styles.label}>{sentenceCase(buttonLabel)}</KovText>
            </KovTouchable>
          )}
          {closeLabel && (
            <KovTouchable accessibilityLabel={closeLabel} type="opacity" onPress={() => onCloseAction?.()} style={styles.button}>
              <KovText secondaryText>{sentenceCase(closeLabel)}</KovText>
            </KovTouchable>
          )}
        </View>
      </View>
      {onCloseAction && !closeLabel && (
        <KovIcon secondary name="close" accessibilityLabel="Fechar" onPress={() => onCloseAction()} />
      )}
    </View>
  );
}
