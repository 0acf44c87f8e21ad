/*
 * Shows the form for a company's CNPJ and its representative's CPF and hands both to the caller as
 * plain digits. The button stands in the footer, outside the form, and submits it through its
 * press behaviour.
 */
import type { ReactNode } from 'react';
import { onlyDigits } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Heading } from '../../core/Heading';
import { CpfField } from '../../entry/fields';
import type { Company } from './operations';

interface Props {
  title: string;
  text: string;
  /**
   * The result is ignored, so the caller has to handle its own errors, including those of a
   * promise.
   */
  onSubmit(company: Company): unknown;
  /** Shown below the fields. */
  children?: ReactNode;
}

/** Asks for the company and its representative. */
export function CompanyForm({ title, text, onSubmit, children }: Props) {
  // Punctuation is removed on submit: '12.345.678/0001-95' is passed on as '12345678000195'.
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={<Button label="Continuar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Heading title={title} text={text} />
      <ScreenForm onSubmit={({ cnpj, cpf }) => void onSubmit({ cnpj: onlyDigits(cnpj), cpf: onlyDigits(cpf) })}>
        <TextField name="cnpj" label="CNPJ da empresa" type="cnpj" required />
        <CpfField name="cpf" label="CPF de quem representa" />
      </ScreenForm>
      {children}
    </ScreenContainer>
  );
}
