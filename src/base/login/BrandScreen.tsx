/*
 * Draws the brand background and wraps the children in one form context, so that a submit inside
 * them reaches `onSubmit` with the values. The form is created once per mounted screen, while the
 * callback is looked up through a ref. Header and footer sit outside that context, so a submitting
 * field or button belongs in the children.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useInsets } from '@/design-system/components/screen/insets';
import { FormContext } from '@/design-system/form';
import { createForm, type Values } from '@/design-system/form/core';
import { KeyboardSpace } from '@/design-system/KeyboardSpace';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  header?: ReactNode;
  /** At the foot of the screen, or below the content when that is long. */
  footer?: ReactNode;
  children?: ReactNode;
  /** Gets what the screen's fields hold, once all of them are right. */
  onSubmit?(values: Values): void;
}

/** The bank's own surface, on which customers log in. Its fields are one form. */
export function BrandScreen({ header, footer, children, onSubmit }: Props) {
  const styles = useStyles(surface);
  const insets = useInsets();
  const form = useForm(onSubmit);
  // A header's own wrapper already adds the top inset, so the content below it needs just 8.
  // Without one, an inset of 44 gives 44 + 48 = 92.
  const place = { paddingTop: header ? 8 : insets.top + 48, paddingBottom: insets.bottom + 16 };
  return (
    <KeyboardSpace role="main" style={styles.screen}>
      <View style={[StyleSheet.absoluteFill, gradient(styles.top, styles.bottom)]} />
      {header && <View style={{ paddingTop: insets.top }}>{header}</View>}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.content, place]}>
        <FormContext value={form}>{children}</FormContext>
        {footer && <View style={styles.footer}>{footer}</View>}
      </ScrollView>
    </KeyboardSpace>
  );
}

function useForm(onSubmit?: Props['onSubmit']) {
  const [form] = useState(createForm);
  const latest = useRef(onSubmit);
  // The effect below depends on `form` alone, so a changed callback doesn't run it again. Reading
  // the ref inside the owner function still yields the `onSubmit` of the latest render.
  latest.current = onSubmit;
  useEffect(() => form.own(() => ({ onSubmit: latest.current, oneErrorAtATime: true })), [form]);
  return form;
}

const gradient = (from: string, to: string) => {
  const image = `linear-gradient(180deg, ${from}, ${to} 70%)`;
  // React Native knows the gradient by the experimental name, browsers by the plain one.
  return { backgroundImage: image, experimental_backgroundImage: image } as object;
};

const surface = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundHighlightDefault },
  top: tokens.ColorBackgroundHighlightHard,
  bottom: tokens.ColorBackgroundHighlightDefault,
  content: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 16 },
  footer: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 24 },
}));
