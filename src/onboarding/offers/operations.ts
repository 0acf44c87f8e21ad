/*
 * Defines the request for a product's free services, with the message for an empty answer.
 */
import { opening } from '../core/operations';

export const getInformation = opening.post<
  { codigoProdutoOferta?: number },
  { listaServico?: { nomeServico: string; textoFranquia: string }[] }
>('v1/produto/servicos-gratuitos', { empty: 'Não foi possível obter os serviços da conta.' });
