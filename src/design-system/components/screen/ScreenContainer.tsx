import { type ComponentType, createElement, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createForm, FormContext, FormScrollView } from '../../form';
import { KeyboardSpace } from '../../KeyboardSpace';
import { createStyles, useStyles } from '../../theme';
import { useInsets } from './insets';

export interface ScreenContainerPropsType extends Box {
  header?: ReactNode | ComponentType;
  /** Stands above the keyboard. */
  footer?: ReactNode;
  withoutHorizontalPadding?: boolean;
  withoutVerticalPadding?: boolean;
  /** False when the content is a list or scrolls by itself. */
  scrollable?: boolean;
}

export const ScreenContainerStyles = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundDefault },
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceSemiregular },
  withoutHorizontalPadding: { paddingHorizontal: 0 },
  withoutVerticalPadding: { paddingVertical: 0 },
  footer: { paddingHorizontal: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceSemiregular },
}));
export type ScreenContainerStylesType = ReturnType<typeof ScreenContainerStyles>;

/** The frame of a screen: header, scrolling content and a footer. Its fields and buttons share one form. */
export function ScreenContainer(props: ScreenContainerPropsType) {
  const { header, footer, withoutHorizontalPadding, withoutVerticalPadding, scrollable = true, style, children } = props;
  const styles = useStyles(ScreenContainerStyles);
  const insets = useInsets();
  const [form] = useState(createForm);
  const content = [
    styles.content,
    withoutHorizontalPadding && styles.withoutHorizontalPadding,
    withoutVerticalPadding && styles.withoutVerticalPadding,
  ];
  return (
    <FormContext value={form}>
      <KeyboardSpace {...a11y(props)} style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }, style]}>
        {typeof header === 'function' ? createElement(header) : header}
        {scrollable ? (
          <FormScrollView style={styles.fill} contentContainerStyle={content}>
            {children}
          </FormScrollView>
        ) : (
          <View style={[content, styles.fill]}>{children}</View>
        )}
        {footer && <View style={styles.footer}>{footer}</View>}
      </KeyboardSpace>
    </FormContext>
  );
}
