/*
 * Draws one content as a push or a toast and tells its owner how it ended, through onEnd. The type
 * picks colours, position and whether the body reacts to a press. The close button and a sideways
 * drag end it as closed, while the body and the answer buttons end it as clicked and pass on their
 * own action. The banner neither performs that action nor removes itself, so both are up to the
 * owner.
 */
import { Animated, View } from 'react-native';
import { useAlert } from '@/design-system/accessibility';
import { NAVBAR_HEIGHT } from '@/design-system/components/bar/NavbarHeader';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useInsets } from '@/design-system/components/screen/insets';
import { draggableSideways, releaseDrag, useDrag } from '@/design-system/overlay/drag';
import { createStyles, getShadowLevelStyle, textStyle, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovTouchable } from '@/ui-kit/basics/KovTouchable';
import { formatText } from '../conversation/text';
import { ANSWER_BUTTON } from '../monitoring/rules';
import { withMirvoEvent } from '../monitoring/withMirvoEvent';
import type { Content, ContentEnding } from './content';

/** Keeps the toast clear of the home's tabs and of a screen's main button. */
const ABOVE_FOOTER = 88;
/**
 * A drag has to go beyond this distance, in either direction. At exactly 80 the banner stays.
 */
const SWIPE = 80;
/**
 * The end point of a drag that leaves, signed by its direction: a drag of -81 heads for -400, one
 * of 81 for 400.
 */
const OUTSIDE = 400;

const BannerStyles = createStyles((tokens) => ({
  banner: {
    marginHorizontal: tokens.SizeSpaceRegular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    ...getShadowLevelStyle(tokens, '02'),
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: tokens.SizeSpaceSemiregular },
  yielding: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: tokens.SizeSpaceLarge,
    marginBottom: -tokens.SizeSpaceSmall,
  },
  button: { minHeight: 44, minWidth: 44, maxWidth: '100%', justifyContent: 'center' },
  label: textStyle(16, '600'),
  looks: {
    push: { surface: tokens.ColorBackgroundNeutralDefault, text: tokens.ColorTextDefault, action: tokens.ColorLinkDefault },
    toast: {
      surface: tokens.ColorBackgroundHighlightHard,
      text: tokens.ColorTextOnHighlight,
      action: tokens.ColorLinkOnHighlightSelected,
    },
  },
}));

/**
 * The colour comes from outside because it depends on the look of the banner. The accessibility
 * label keeps the label as it was received, while the visible text is put in sentence case.
 */
function AnswerButton({ label, color, onPress }: { label: string; color: string; onPress(): void }) {
  const styles = useStyles(BannerStyles);
  return (
    <KovTouchable type="opacity" accessibilityLabel={label} style={styles.button} onPress={onPress}>
      <KovText style={[styles.label, { color }]}>{sentenceCase(label)}</KovText>
    </KovTouchable>
  );
}
/**
 * Wrapped once, outside the component. Wrapping during a render would create a new component type
 * each time, and React would remount the buttons.
 */
const MonitoredButton = withMirvoEvent(AnswerButton, { component: ANSWER_BUTTON });

/** A push below the screen's header or a toast at the bottom. The screen behind it can still be used, and left. */
export function Banner({ content, onEnd }: { content: Content; onEnd(ending: ContentEnding): void }) {
  // The action belongs to the body of the banner. The buttons bring their own, which shadow this
  // name where they are drawn.
  const { type, title, description, icon, action, buttons } = content;
  const styles = useStyles(BannerStyles);
  const insets = useInsets();
  // The resulting props go on the outermost view, so the alert covers the whole banner and not
  // just its text.
  const alert = useAlert(spokenTextOf(content));
  // The look supplies the surface, text and action colours together, so that they stay readable on
  // each other.
  const look = type === 'push' ? styles.looks.push : styles.looks.toast;
  // The margins add to the safe area: with a bottom inset of 34, a toast gets 34 + 88 = 122. A
  // push starts below the inset and the height of the header.
  const place = type === 'push' ? { marginTop: insets.top + NAVBAR_HEIGHT } : { marginBottom: insets.bottom + ABOVE_FOOTER };
  // A push always reacts to being pressed, a toast only if that leads somewhere.
  const isPressable = type === 'push' || Boolean(action);
  // Shared by the close button and the drag, so the owner can't tell the two apart.
  const close = () => onEnd({ status: 'closed' });
  // The offset moves the banner through translateX, which leaves the layout alone while the finger
  // moves. The banner reports its end through the onEnd passed here, and not at the moment when
  // the threshold is crossed.
  const { offset, panHandlers } = useDrag('x', (moved, { dx }) =>
    releaseDrag(moved, { leaves: Math.abs(dx) > SWIPE, to: Math.sign(dx) * OUTSIDE, onEnd: close }),
  );

  return (
    <Animated.View
      {...panHandlers}
      {...alert}
      style={[styles.banner, place, draggableSideways, { backgroundColor: look.surface, transform: [{ translateX: offset }] }]}
    >
      <View style={styles.row}>
        <KovTouchable
          type="withoutFeedback"
          accessibilityLabel={isPressable ? spokenTextOf(content) : undefined}
          style={[styles.row, styles.yielding]}
          onPress={isPressable ? () => onEnd({ status: 'clicked', action }) : undefined}
        >
          {icon && <KovIcon name={icon} customColor={look.action} />}
          <View style={styles.yielding}>
            {title && (
              <KovText smallTitle convertHtml numberOfLines={2} style={{ color: look.text }}>
                {title}
              </KovText>
            )}
            {description && (
              <KovText small convertHtml numberOfLines={4} style={{ color: look.text }}>
                {description}
              </KovText>
            )}
          </View>
        </KovTouchable>
        <IconButton iconProps={{ name: 'ui-close', color: look.text }} accessibilityLabel="Fechar aviso" onPress={close} />
      </View>
      {buttons.length > 0 && (
        <View style={styles.buttons}>
          {buttons.map(({ label, action }) => (
            <MonitoredButton key={label} label={label} color={look.action} onPress={() => onEnd({ status: 'clicked', action })} />
          ))}
        </View>
      )}
    </Animated.View>
  );
}

/**
 * Missing parts are dropped before joining, so a lone title gets no trailing full stop. The title
 * Oi and the description Tudo bem? give Oi. Tudo bem? before formatting. As a const it is defined
 * after the component, which works because it is first called during a render, when the module has
 * already loaded.
 */
const spokenTextOf = ({ title, description }: Content) => formatText([title, description].filter(Boolean).join('. '));
