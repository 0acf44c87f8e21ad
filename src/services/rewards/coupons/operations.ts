import { gateway } from '@/core/request';

export interface Coupon {
  /** The code of the benefit. */
  id: number;
  titulo: string;
  descricao?: string;
  textoEnderecoImagem?: string;
}

export const CouponsDestaques = gateway('rcp').post<Record<string, never>, Coupon[], { listaAtributo?: Coupon[] }>(
  'v1/cupons/destaques',
  { read: ({ listaAtributo = [] }) => listaAtributo },
);
