import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import type { ButtonPropsType } from '../press/Button';
import type { SheetEntry } from './openBottomSheet';
import { SheetHead } from './SheetHead';
import { SheetPanel } from './SheetPanel';

const BottomSheetStyles = createStyles((tokens) => ({
  withoutMargin: { marginBottom: 0 },
  content: { flexGrow: 0, flexShrink: 1 },
  buttons: { gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceLarge },
  inline: { flexDirection: 'row' },
  button: { flex: 1 },
}));

export function BottomSheet({ sheet, onClose, children }: { sheet: SheetEntry; onClose(): void; children: ReactNode }) {
  const { icon, lead, title, paragraph, buttonGroupProps, onPressButton, withoutHeaderMarginBottom, scrollable = true } = sheet;
  const styles = useStyles(BottomSheetStyles);
  const head = (
    <SheetHead icon={icon} lead={lead} title={title} text={paragraph} style={withoutHeaderMarginBottom && styles.withoutMargin} />
  );
  return (
    <SheetPanel label={title ?? paragraph} onClose={onClose} head={head}>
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
    </SheetPanel>
  );
}
