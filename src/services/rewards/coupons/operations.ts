import { isYes } from '@/core/text';
import { rewards } from '../shared/systems';

/** The customer's opinion of a coupon. */
export const MARKS = { CLEAN: 0, COUPON_LIKE: 1, COUPON_DONT_LIKE: 2 } as const;
export type Mark = (typeof MARKS)[keyof typeof MARKS];

export const TipoCampanhas = { todos: 0, ganhePontos: 1, usePontos: 3 } as const;

export interface Coupon {
  /** The code of the benefit. */
  id: number;
  nomeBeneficio: string;
  textoDescricaoBeneficio: string;
  textoEnderecoImagem: string;
}

export interface CouponDetail {
  id: number;
  titulo: string;
  descricao: string;
  textoEnderecoImagem: string;
  /** The code to show or type at the shop. Some offers don't need one. */
  codigoCupom?: string;
  nomeParceiro: string;
  /** "YYYY-MM-DD" */
  dataValidade: string;
  textoRegra: string;
  /** The link for sharing it. */
  textoLink: string;
  codigoTipoAvaliacao: Mark;
}

export interface CouponCategory {
  id: number;
  nome: string;
  icone: string;
}

export interface Town {
  municipio: string;
  uf: string;
}

interface Attributes<T = Coupon> {
  listaAtributo?: T[];
}
const coupons = { read: ({ listaAtributo = [] }: Attributes) => listaAtributo } as const;

export const CouponsDestaques = rewards.post<void, Coupon[], Attributes>('v1/cupons/destaques', coupons);

export const ConsultarListaCategorias = rewards.post<void, CouponCategory[], Attributes<CouponCategory>>('v1/cupons/categorias', {
  read: ({ listaAtributo = [] }) => listaAtributo,
});

/** Without a category, all coupons are returned. */
export const listarCuponsCashbackVantagens = rewards.post<{ codigoCategoria?: number }, Coupon[], Attributes>(
  'v2/cupons/listar-cupons-cashback-vantagens',
  coupons,
);

export const ListarCuponsDaCampanha = rewards.post<{ codigoTipoCampanha: number }, Coupon[], { cuponsCampanha?: Coupon[] }>(
  'v1/cupons/campanha',
  { read: ({ cuponsCampanha = [] }) => cuponsCampanha },
);

export const ListarCuponsPorMunicipio = rewards.post<Town, Coupon[], Attributes>('v1/cupons/municipio', coupons);

/** The cities where coupons can be used. */
export const BenefitsListLocations = rewards.post<
  void,
  Town[],
  { listaLocalidadeUnidadeFederacao?: { uf: string; listaMunicipio?: string[] }[] }
>('v1/cupons/localidades', {
  read: ({ listaLocalidadeUnidadeFederacao = [] }) =>
    listaLocalidadeUnidadeFederacao.flatMap(({ uf, listaMunicipio = [] }) =>
      listaMunicipio.map((municipio) => ({ municipio, uf })),
    ),
});

export const ListarEnderecoCliente = rewards.post<void, Partial<Town>>('v1/cliente/endereco');

export const findCoupon = rewards.post<{ codigoBeneficio: number }, Omit<CouponDetail, 'id'>>('v1/cupons/detalhe', {
  empty: 'Este cupom terminou.',
});

export const AvaliacaoCupomCliente = rewards.post<{ codBeneficio: number; tipoAvaliacao: Mark; mci: string }, void>(
  'v1/cupons/avaliacao',
  // The coupon keeps showing the customer's mark, even if the bank couldn't store it.
  { mayBeEmpty: true, changes: false },
);

/** Whether this page is in a pilot that the customer takes part in. */
export const ConsultarPiloto = rewards.post<
  { textoIdentificadorTelaBeneficio: string },
  boolean,
  { indicadorPilotoTelaAtivo: string; indicadorClientePiloto: string }
>('v1/piloto', {
  read: ({ indicadorPilotoTelaAtivo, indicadorClientePiloto }) =>
    isYes(indicadorPilotoTelaAtivo) && isYes(indicadorClientePiloto),
});
