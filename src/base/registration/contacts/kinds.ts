/*
 * Holds what differs between phones and e-mails, so that code for contacts can look up texts and
 * conversions by kind instead of branching. The Record over ContactKind makes the compiler demand
 * an entry for each kind.
 */
import { formatPhone, onlyDigits } from '@/core/text';
import type { MaskName } from '@/design-system/masks';
import type { ContactKind } from './operations';

const PHONE_TYPES: Record<number, string | undefined> = { 1: 'Sede', 2: 'Celular', 3: 'Fax' };

/**
 * A missing code becomes 0, which has no entry, so it gets the same fallback text as an unknown
 * code.
 */
export const getLabelPhoneType = (code = 0) => PHONE_TYPES[code] ?? 'Sem descrição';

/** The differences between phones and e-mail addresses. */
export const kinds: Record<
  ContactKind,
  {
    title: string;
    iconName: string;
    add: string;
    field: { label: string; type: MaskName };
    /** Explains where the code is sent. */
    message: string;
    /**
     * For display only; read makes the form that is sent.
     */
    write(contact: string): string;
    /** Converts the typed text to the bank's format. */
    read(typed: string): string;
  }
> = {
  telefone: {
    title: 'Telefones',
    iconName: 'ui-phone',
    add: 'Adicionar telefone',
    field: { label: 'Celular com DDD', type: 'phone' },
    message: 'um SMS',
    write: formatPhone,
    read: onlyDigits,
  },
  email: {
    title: 'E-mails',
    iconName: 'ui-mail',
    add: 'Adicionar e-mail',
    field: { label: 'E-mail', type: 'email' },
    message: 'um e-mail',
    write: (contact) => contact,
    read: (typed) => typed.trim().toLowerCase(),
  },
};
