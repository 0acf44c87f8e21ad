import { gateway } from '@/core/request';

const ternio = gateway('vip-comercializacao-ternio');

/** This system needs the password header in all requests, even if it is empty. */
const headers = { 'X-QOR-AUTH-CREDENTIAL': '' };

export interface PersonalData {
  nomeCliente?: string;
  textoTelefone: string;
}

export interface Summary {
  nomeNegocio: string;
}

/** The customer's consent, without which the terminal's manufacturer can't use their data. */
export interface Agreement {
  codigoTermo: number;
  textoTermo: string;
}

export interface RentOffer {
  oferta: {
    codigoOferta: number;
    /** In reais per month. */
    valorAluguel: number;
    ofertasAluguel: { textoDescricaoOferta: string };
  };
}

export interface Terminal {
  codigoMaquina: number;
  nomeMaquina: string;
  /** In reais. */
  valorMaquina: number;
}

export interface TerminalOrder {
  tipoPedido: 'COMPRA' | 'ALUGUEL';
  /** The code of the terminal or of the offer to rent one. */
  codigoProduto: number;
  codigoFaixaVendas: string;
  codigoSequencialEndereco: number;
  textoEmail: string;
  listaDiaContato: string[];
  textoHorarioContato: string;
  /** "YYYY-MM-DD" */
  dataPrimeiroContato: string;
  listaTermoAutorizado: number[];
}

export interface PlacedOrder {
  numeroPedido: string;
  textoProduto: string;
  /** "DD/MM/YYYY" */
  dataPrevistaEntrega: string;
  textoEstado: string;
}

export const loadCustomerPersonalData = ternio.post<void, PersonalData>(
  'v1/consultar-ocupacao-conjuge/dados-pessoais-cliente-pf',
  {
    headers,
  },
);
export const loadCustomerSummary = ternio.post<void, Summary>('v1/mci/dados-resumidos', { headers });
export const loadPendingAgreements = ternio.post<void, { listaTermo?: Agreement[] }>(
  'v1/solicitar-consulta-acordos/pendentes-autorizacao-cliente',
  { headers },
);
export const loadContactEmails = ternio.post<void, { listaEmail?: string[] }>('v1/contatos/emails', {
  headers,
});

export const listTerminals = ternio.post<void, { listaMaquina?: Terminal[] }>('v1/maquinas/listar', {
  headers,
});
export const listRentOffers = ternio.post<{ codigoFaixaVendas: string }, { listRentTaxMachine?: RentOffer[] }>(
  'v1/ofertas-aluguel/listar',
  { headers },
);
export const orderTerminal = ternio.post<TerminalOrder, Partial<PlacedOrder>>('v1/pedidos/incluir', {
  headers,
  signed: true,
  mayBeEmpty: true,
});
export const listOrders = ternio.post<void, { listaPedido?: PlacedOrder[] }>('v1/pedidos/listar', {
  headers,
});
