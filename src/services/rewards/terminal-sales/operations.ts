import { gateway, needed, withMembers, withText } from '@/core/request';

const ternio = gateway('vip-comercializacao-ternio');

/** This system needs the password header in all requests, even if it is empty. */
const headers = { 'X-QOR-AUTH-CREDENTIAL': '' };

export interface PersonalData {
  nomeCliente?: string;
  textoTelefone?: string;
}

export interface Summary {
  nomeNegocio?: string;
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

type WireOffer = { oferta?: Partial<RentOffer['oferta']> };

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
/** The bank may call an agreement's code something else. */
const termIn: (agreement: object) => Agreement = withMembers({ codigoTermo: /^(codigo|numero)(?!tipo|versao)/i });
export const loadPendingAgreements = ternio.post<void, { listaTermo: Agreement[] }, { listaTermo?: Agreement[] }>(
  'v1/solicitar-consulta-acordos/pendentes-autorizacao-cliente',
  {
    headers,
    read: ({ listaTermo = [] }) => ({ listaTermo: listaTermo.map(withText('textoTermo')).map(termIn) }),
  },
);
export const loadContactEmails = ternio.post<void, { listaEmail?: string[] }>('v1/contatos/emails', {
  headers,
});

export const listTerminals = ternio.post<void, { listaMaquina?: Terminal[] }>('v1/maquinas/listar', {
  headers,
});
/**
 * Only the text of an offer has a fixed name. Its code and rent may be next to it or above. Another code, such as the model's, only
 * counts if the offer has none of its own.
 */
const offerIn = ({ oferta }: WireOffer): RentOffer => {
  const ofertasAluguel = needed(oferta?.ofertasAluguel, 'As ofertas de aluguel não estão disponíveis agora.');
  const found = withMembers({ codigoOferta: /^codigo\w*oferta/i, valorAluguel: /^valor.*(aluguel|mensal)/i });
  return { oferta: withMembers({ codigoOferta: /^codigo/i })(found({ ...ofertasAluguel, ...oferta })) };
};
export const listRentOffers = ternio.post<
  { codigoFaixaVendas: string },
  { listRentTaxMachine: RentOffer[] },
  { listRentTaxMachine?: WireOffer[] }
>('v1/ofertas-aluguel/listar', {
  headers,
  read: ({ listRentTaxMachine = [] }) => ({ listRentTaxMachine: listRentTaxMachine.map(offerIn) }),
});
export const orderTerminal = ternio.post<TerminalOrder, Partial<PlacedOrder>>('v1/pedidos/incluir', {
  headers,
  signed: true,
  mayBeEmpty: true,
});
export const listOrders = ternio.post<void, { listaPedido?: PlacedOrder[] }>('v1/pedidos/listar', {
  headers,
});
