import { Children, type ComponentType, createContext, createElement, type ReactNode, type Ref, useMemo, useState } from 'react';
import { ScrollView, StatusBar, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createForm, FormContext, FormScrollView, type OwnForm } from '../../form';
import { KeyboardSpace } from '../../KeyboardSpace';
import { createStyles, useStyles } from '../../theme';
import { NavbarHeader } from '../bar/NavbarHeader';
import { BarsOf, useBottomBar } from './bottom-bar';
import { useInsets } from './insets';

export interface ScreenContextValue {
  getFormContext(): OwnForm;
  /** Replaces the screen's form. All fields and buttons of the screen then belong to the new one. */
  setFormContext(form: OwnForm): void;
}

/** The screen that contains the component. Null outside of a screen. */
export const ScreenContext = createContext<ScreenContextValue | null>(null);

/** True where the content draws the screen's margins itself, as lists do. */
export const OwnMargins = createContext(false);

export interface ScreenContainerPropsType extends Box {
  /** A text is the title of the usual header. */
  header?: ReactNode | ComponentType;
  /** Stays visible above the keyboard. Several buttons are below each other. */
  footer?: ReactNode;
  withoutHorizontalPadding?: boolean;
  withoutVerticalPadding?: boolean;
  /** Set it to false if the content is a list or scrolls by itself. */
  scrollable?: boolean;
  /** For screens that scroll to a certain place themselves. */
  scrollRef?: Ref<ScrollView>;
}

export const ScreenContainerStyles = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundDefault },
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, gap: tokens.SizeSpaceSemiregular },
  withoutHorizontalPadding: { paddingHorizontal: 0 },
  // Lists, tabs and months have their own margins.
  withoutVerticalPadding: { paddingVertical: 0, gap: 0 },
  // With a long text from the bank, its buttons would be below the screen, so then it scrolls.
  bottom: { maxHeight: '75%' },
  fit: { flexGrow: 0, flexShrink: 1 },
  footer: {
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingVertical: tokens.SizeSpaceSemiregular,
    gap: tokens.SizeSpaceSmall,
  },
}));
export type ScreenContainerStylesType = ReturnType<typeof ScreenContainerStyles>;

function drawHeader(header: ScreenContainerPropsType['header']) {
  if (typeof header === 'string') return <NavbarHeader title={header} />;
  return typeof header === 'function' ? createElement(header) : header;
}

/** The frame of every screen: header, scrolling content and footer. All fields and buttons in it share one form. */
export function ScreenContainer(props: ScreenContainerPropsType) {
  const { header, footer, withoutHorizontalPadding, withoutVerticalPadding, scrollable = true, style, children } = props;
  const styles = useStyles(ScreenContainerStyles);
  const insets = useInsets();
  const bar = useBottomBar();
  const [form, setFormContext] = useState<OwnForm>(createForm);
  const screen = useMemo(() => ({ getFormContext: () => form, setFormContext }), [form]);
  const content = [
    styles.content,
    withoutHorizontalPadding && styles.withoutHorizontalPadding,
    withoutVerticalPadding && styles.withoutVerticalPadding,
  ];
  return (
    <ScreenContext value={screen}>
      <BarsOf value={bar.screen}>
        <FormContext value={form}>
          <KeyboardSpace
            {...a11y(props)}
            role="main"
            keyboardVerticalOffset={-insets.bottom}
            style={[styles.screen, { paddingTop: insets.top }, style]}
          >
            <StatusBar barStyle="dark-content" />
            {drawHeader(header)}
            {scrollable ? (
              <FormScrollView focusable scrollRef={props.scrollRef} style={styles.fill} contentContainerStyle={content}>
                {children}
              </FormScrollView>
            ) : (
              <View style={[content, styles.fill]}>
                <OwnMargins value={withoutVerticalPadding === true}>{children}</OwnMargins>
              </View>
            )}
            <View onLayout={bar.onLayout} style={[styles.bottom, { paddingBottom: insets.bottom }]}>
              {Children.toArray(footer).length > 0 && (
                <ScrollView
                  bounces={false}
                  keyboardShouldPersistTaps="handled"
                  style={styles.fit}
                  contentContainerStyle={styles.footer}
                >
                  {footer}
                </ScrollView>
              )}
            </View>
          </KeyboardSpace>
        </FormContext>
      </BarsOf>
    </ScreenContext>
  );
}
