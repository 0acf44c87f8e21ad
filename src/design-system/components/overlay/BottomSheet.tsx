import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useRef } from 'react';
import { Animated, type PanResponderGestureState, ScrollView, View } from 'react-native';
import { draggable, releaseDrag, useDrag } from '../../overlay/drag';
import { Panel } from '../../overlay/Panel';
import { CONSTS, createStyles, useStyles } from '../../theme';
import type { ButtonPropsType } from '../press/Button';
import { useInsets } from '../screen/insets';
import { Paragraph } from '../text/Paragraph';
import { Title } from '../text/Title';
import type { SheetEntry } from './openBottomSheet';

const BottomSheetStyles = createStyles((tokens) => ({
  panel: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, paddingHorizontal: 20 },
  handle: { alignItems: 'center', paddingVertical: tokens.SizeSpaceSemiregular },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: tokens.ColorSpecificOverlay },
  header: { gap: tokens.SizeSpaceSmall, marginBottom: tokens.SizeSpaceRegular },
  withoutMargin: { marginBottom: 0 },
  paragraphColor: tokens.ColorTextSoft,
  content: { flexGrow: 0, flexShrink: 1 },
  buttons: { gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceLarge },
  inline: { flexDirection: 'row' },
  button: { flex: 1 },
}));

/** The customer lets go of a dragged sheet: past a third of its height it closes, else it springs back. */
export function panResponderEndPosition(
  height: number,
  offset: Animated.Value,
  close: () => void,
  gesture?: Pick<PanResponderGestureState, 'dy'>,
) {
  releaseDrag(offset, { leaves: (gesture?.dy ?? 1) >= height / 3, to: CONSTS.WINDOW_HEIGHT, onStart: close });
}

export function BottomSheet({ sheet, onClose, children }: { sheet: SheetEntry; onClose(): void; children: ReactNode }) {
  const { title, paragraph, buttonGroupProps, onPressButton, withoutHeaderMarginBottom, scrollable = true } = sheet;
  const styles = useStyles(BottomSheetStyles);
  const insets = useInsets();
  const height = useRef(CONSTS.WINDOW_HEIGHT);
  const { offset, panHandlers } = useDrag('y', (moved, gesture) =>
    panResponderEndPosition(height.current, moved, onClose, gesture),
  );
  const down = offset.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });

  return (
    <Animated.View
      // However much it holds, the screen stays in sight behind it.
      style={{ flexShrink: 1, marginTop: insets.top + 32, transform: [{ translateY: down }] }}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      <Panel label={title ?? paragraph} style={[styles.panel, { paddingBottom: insets.bottom + 20 }]}>
        <View {...panHandlers} style={draggable}>
          <View style={styles.handle}>
            <View style={styles.bar} />
          </View>
          {(title || paragraph) && (
            <View style={[styles.header, withoutHeaderMarginBottom && styles.withoutMargin]}>
              {title && <Title size="regular">{title}</Title>}
              {paragraph && <Paragraph color={styles.paragraphColor}>{paragraph}</Paragraph>}
            </View>
          )}
        </View>
        {scrollable ? (
          <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        ) : (
          <View style={styles.content}>{children}</View>
        )}
        {buttonGroupProps && (
          <View style={[styles.buttons, buttonGroupProps.inline && styles.inline]}>
            {Children.toArray(buttonGroupProps.children)
              .filter((button): button is ReactElement<ButtonPropsType> => isValidElement(button))
              .map((button) =>
                cloneElement(button, {
                  width: 'auto',
                  kind: buttonGroupProps.critical ? 'critical' : button.props.kind,
                  style: [buttonGroupProps.inline && styles.button, button.props.style],
                  onPress() {
                    button.props.onPress?.();
                    onPressButton?.();
                  },
                }),
              )}
          </View>
        )}
      </Panel>
    </Animated.View>
  );
}
