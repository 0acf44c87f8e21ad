import { gateway } from '@/core/request';

export type ContactKind = 'telefone' | 'email';

export interface Contact {
  numeroSequencial: number;
  /** A phone number such as "61999990000", or an e-mail address. */
  textoContato: string;
  /** "S" for the main contact. */
  indicadorPrincipal: 'S' | 'N';
  /** Only for companies' phones. */
  codigoTipoTelefone?: number;
}

const registration = gateway('mci-cadastro-pf');

export const findContacts = registration.get<{ tipo: ContactKind }, Contact[], { listaContato?: Contact[] }>(
  'v1/contato/{tipo}/listar',
  { read: ({ listaContato = [] }) => listaContato },
);
/** Sends a code to the new contact. It is added when the customer has entered that code. */
export const addContact = registration.post<{ tipo: ContactKind; textoContato: string }>('v1/contato/{tipo}/incluir', {
  signed: true,
  mayBeEmpty: true,
});
export const resendContactCode = registration.post<{ tipo: ContactKind }>('v1/contato/{tipo}/reenviar-codigo', { changes: true });
export const confirmContact = registration.post<{ tipo: ContactKind; codigo: string }>('v1/contato/{tipo}/confirmar', {
  changes: true,
});

type OneContact = { tipo: ContactKind; numeroSequencial: number };
export const makeMainContact = registration.post<OneContact>('v1/contato/{tipo}/tornar-principal', {
  signed: true,
  mayBeEmpty: true,
});
export const deleteContact = registration.post<OneContact>('v1/contato/{tipo}/excluir', { signed: true, mayBeEmpty: true });
