import type { FieldType } from '@/design-system/masks';

/** For example "Senha de 6 dígitos", depending on the type. */
export function passwordLabel(type?: FieldType): string {
  const digits = type === 'password4' ? 4 : type === 'password' || type === 'textpassword' ? 8 : 6;
  return `Senha${type === 'textpassword' ? ' alfanumérica' : ''} de ${digits} dígitos`;
}
