import { listIn, withMembers } from '@/core/request';
import { opening } from '../core/operations';

interface FreeService {
  nomeServico: string;
  textoFranquia: string;
}

/** The bank may have other names for a service and how often it's free. */
const serviceIn = withMembers({ nomeServico: /^nome/i, textoFranquia: /^(texto|quantidade)/i });

export const getInformation = opening.post<
  { codigoProdutoOferta?: number },
  { listaServico: FreeService[] },
  Record<string, FreeService[]>
>('v1/produto/servicos-gratuitos', {
  empty: 'Não foi possível obter os serviços da conta.',
  read: (answer) => ({ listaServico: listIn(answer).map(serviceIn) }),
});
