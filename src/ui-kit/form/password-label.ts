import type { FieldType } from '@/design-system/masks';

/** "Senha de 6 dígitos", or whatever the account's password is made of. */
export function passwordLabel(type?: FieldType): string {
  const digits = type === 'password4' ? 4 : type === 'password' || type === 'textpassword' ? 8 : 6;
  return `Senha${type === 'textpassword' ? ' alfanumérica' : ''} de ${digits} dígitos`;
}
