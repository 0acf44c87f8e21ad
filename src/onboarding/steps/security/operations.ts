/*
 * Requests for the identity check: the registration type decides between login and SMS, and the
 * phone list serves the SMS path.
 */
import { opening } from '../../core/operations';
import type { ListedPhone } from '../phone/operations';

export const findRegistrationType = opening.post<{ codigoCliente?: number }, { codigoTipoCadastro: number }>(
  'v1/seguranca/tipo-cadastro',
);

export interface SecurityPhone extends ListedPhone {
  numeroDiscagemDiretaInternacional: number;
}

/**
 * A reply without `textoListaTelefone` gives an empty array, which the phone screen shows as
 * having no mobile number.
 */
export const listSecurityPhones = opening.post<
  { codigoCliente?: number; numeroProtocoloSolicitacaoConta?: number },
  SecurityPhone[],
  { textoListaTelefone?: SecurityPhone[] }
>('v1/seguranca/telefones', { read: ({ textoListaTelefone = [] }) => textoListaTelefone });
