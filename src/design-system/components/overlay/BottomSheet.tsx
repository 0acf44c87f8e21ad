/*
 * Lays out a sheet from its entry: head, text, children and buttons, inside SheetPanel. It first
 * decides whether the title can stand as a heading or has to join the text, and the margins and
 * the label read aloud follow from that. Buttons stay outside the scroll area, so they remain
 * visible below long content.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { isHeading } from '../../writing/isHeading';
import type { ButtonPropsType } from '../press/Button';
import { Paragraph } from '../text/Paragraph';
import type { SheetEntry } from './openBottomSheet';
import { SheetHead } from './SheetHead';
import { SheetPanel } from './SheetPanel';

const BottomSheetStyles = createStyles((tokens) => ({
  apart: { marginBottom: tokens.SizeSpaceRegular },
  flush: { marginBottom: 0 },
  markRoom: { height: 28 },
  // Wide enough for the ring around a field that has the focus.
  content: { flexGrow: 0, flexShrink: 1, margin: -4, padding: 4 },
  buttons: { gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceLarge },
  inline: { flexDirection: 'row' },
  button: { flex: 1 },
}));

export function BottomSheet({ sheet, onClose, children }: { sheet: SheetEntry; onClose?(): void; children: ReactNode }) {
  const { icon, lead, buttonGroupProps, onPressButton, withoutHeaderMarginBottom, scrollable = true } = sheet;
  const title = sheet.title && isHeading(sheet.title) ? sheet.title : undefined;
  // A title that isn't a heading becomes the first paragraph: 'A' and 'B' give 'A', a blank line,
  // then 'B'. If both are missing, the join gives an empty string, which turns into undefined so
  // that no empty paragraph is drawn.
  const paragraph = title ? sheet.paragraph : [sheet.title, sheet.paragraph].filter(Boolean).join('\n\n') || undefined;
  const styles = useStyles(BottomSheetStyles);
  // The space before the children belongs to whatever comes last above them: the paragraph if
  // there is one, otherwise the head. Without children it is zero, because the buttons bring their
  // own top margin.
  const toContent = withoutHeaderMarginBottom || !children ? styles.flush : styles.apart;
  const head =
    icon || lead || title ? (
      <SheetHead icon={icon} lead={lead} title={sheet.head || title} style={!paragraph && toContent} />
    ) : (
      <View style={styles.markRoom} />
    );
  // The text scrolls with the content, so that even a long one leaves the buttons visible.
  const text = paragraph ? (
    <Paragraph soft style={toContent}>
      {paragraph}
    </Paragraph>
  ) : null;
  // A head given to SheetPanel stays in place and belongs to the area for dragging. With
  // sheet.head it goes into the scroll area instead, so false is passed here to avoid drawing it
  // twice.
  return (
    <SheetPanel label={title ?? paragraph} onClose={onClose} markLabel={sheet.closeLabel} head={!sheet.head && head}>
      {scrollable ? (
        <ScrollView focusable={Boolean(text) && !children} style={styles.content} keyboardShouldPersistTaps="handled">
          {/* With large text, a long payee would leave no space for a password above the keyboard. */}
          {sheet.head && head}
          {text}
          {children}
        </ScrollView>
      ) : (
        <View style={styles.content}>
          {text}
          {children}
        </View>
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
                // This replaces the button's own handler, so it has to call that one itself. The
                // button's action runs first, then the sheet's onPressButton; if the first throws,
                // the second doesn't run.
                onPress() {
                  button.props.onPress?.();
                  onPressButton?.();
                },
              }),
            )}
        </View>
      )}
    </SheetPanel>
  );
}
