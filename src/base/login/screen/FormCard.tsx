import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { FormContext } from '@/design-system/form';
import { createForm, type Values } from '@/design-system/form/core';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** Called with the values of all fields, if they are valid. */
  onSubmit(values: Values): void;
  children: ReactNode;
}

/** A white card with the fields for logging in. */
export function FormCard({ onSubmit, children }: Props) {
  const styles = useStyles(FormCardStyles);
  const [form] = useState(createForm);
  const latest = useRef(onSubmit);
  latest.current = onSubmit;
  useEffect(() => form.own(() => ({ onSubmit: latest.current, oneErrorAtATime: true })), [form]);
  return (
    <FormContext value={form}>
      <View style={styles.card}>{children}</View>
    </FormContext>
  );
}

const FormCardStyles = createStyles((tokens) => ({
  card: { padding: 20, gap: 12, borderRadius: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
}));
