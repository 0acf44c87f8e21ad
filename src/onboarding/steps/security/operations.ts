import { opening } from '../../core/operations';

export const findRegistrationType = opening.post<{ codigoCliente?: number }, { codigoTipoCadastro?: number }>(
  'v1/seguranca/tipo-cadastro',
);

export interface ListedPhone {
  numeroDiscagemDiretaInternacional: number | string;
  numeroDiscagemDiretaDistancia: number | string;
  numeroTelefone: number | string;
}

export const listSecurityPhones = opening.post<
  { codigoCliente?: number; numeroProtocoloSolicitacaoConta?: number },
  ListedPhone[],
  { textoListaTelefone?: ListedPhone[] }
>('v1/seguranca/telefones', { list: 'textoListaTelefone', read: ({ textoListaTelefone = [] }) => textoListaTelefone });
