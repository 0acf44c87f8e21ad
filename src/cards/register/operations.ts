import { gateway, listOrNothing } from '@/core/request';
import { isYes } from '@/core/text';
import type { DeliveryAddress } from '@/journeys/address/delivery';

/** The types of e-mail that a customer can allow. */
export const EmailPermissionEnum = { managerMessage: 7, informativeMessage: 6, promotionalMessage: 2 } as const;

export interface EmailChange {
  preferencial: boolean;
  textoEmail: string;
  /** Values of `EmailPermissionEnum`. */
  listaPermissao?: number[];
}

interface Phone {
  numeroTelefone: string;
}

export type Email = EmailChange & { codigoSequencia: number };

/** "S" marks the main address. A change has to say again whether it's the main one. */
type EmailRecord = Omit<Email, 'preferencial'> & { indicadorEmailPreferencial: string };
const readEmail = ({ indicadorEmailPreferencial, ...email }: EmailRecord): Email => ({
  ...email,
  preferencial: isYes(indicadorEmailPreferencial),
});

const mbp = gateway('mbp');

export const getAddress = mbp.get<void, DeliveryAddress[]>('v1/cadastro/enderecos', listOrNothing);
export const getPhone = mbp.get<void, Phone[]>('v1/cadastro/telefones', listOrNothing);
export const getEmailsRequest = mbp.get<void, Email[], { listaEmail?: EmailRecord[] }>('v1/cadastro/emails', {
  read: ({ listaEmail = [] }) => listaEmail.map(readEmail),
});

export const createEmailRequest = mbp.post<EmailChange>('v1/cadastro/emails/incluir', { mayBeEmpty: true });
export const updateEmailRequest = mbp.post<EmailChange & { codigoSequencial: number }>('v1/cadastro/emails/alterar', {
  mayBeEmpty: true,
});
export const deleteEmailRequest = mbp.post<{ codigoSequencial: number }>('v1/cadastro/emails/excluir', { mayBeEmpty: true });
