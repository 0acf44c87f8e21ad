/*
 * Provides the shared frame of the developer forms and their field for JSON. The frame keeps the
 * title, info and children for itself and hands the rest to the form.
 */
import type { ReactNode } from 'react';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovForm, type KovFormProps } from '@/ui-kit/form/KovForm';
import { KovInput } from '@/ui-kit/form/KovInput';
import { KovSectionHeader } from '@/ui-kit/row/KovSectionHeader';

interface Props extends Pick<KovFormProps, 'actionName' | 'onSubmit'> {
  title: string;
  info: string;
  children: ReactNode;
}

/** A form with an explanation above it. */
export const Configuration = ({ title, info, children, ...form }: Props) => (
  <KovForm {...form}>
    <KovSectionHeader>{title}</KovSectionHeader>
    <KovText style={{ paddingHorizontal: 16, paddingBottom: 8 }}>{info}</KovText>
    {children}
  </KovForm>
);

/**
 * Correction and capitals are off because either could change the keys of the JSON while it is
 * typed.
 */
export const ParametersInput = ({ formID, value }: { formID: string; value?: string }) => (
  <KovInput
    label="JSON dos parâmetros"
    formID={formID}
    multiline
    autoCorrect={false}
    autoCapitalize="none"
    type="no-mask"
    value={value}
    autoFocus={false}
  />
);
