/*
 * Holds the Portuguese wording and the input mask used to ask a customer to correct a contact's
 * data, one entry for each kind of contact.
 */
import type { MaskName } from '@/design-system/masks';
import type { ContactKind } from './contact-keys';

/**
 * Used in both the tip and the example, so the two can't show different addresses.
 */
const EMAIL = 'nome@exemplo.com.br';

/** Labels and masks for correcting a contact's data. */
export const PixContactFieldFormat: Record<
  ContactKind,
  { label: string; tip: string; type: MaskName; question: string; example: string }
> = {
  email: {
    label: 'E-mail do destinatário',
    tip: `O formato correto é ${EMAIL}`,
    type: 'email',
    question: 'Vamos ajustar o formato do e-mail?',
    example: EMAIL,
  },
  phone: {
    label: 'Celular do destinatário',
    tip: 'O formato correto é DDD + 9 dígitos.',
    type: 'phone',
    question: 'Vamos ajustar o formato do telefone?',
    example: '(61) 99999-9999',
  },
};
