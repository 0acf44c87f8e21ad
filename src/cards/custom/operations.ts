import { KovError } from '@/core/errors';
import { gateway, listIn, withMembers } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import type { Effect } from '../store/operations';

/** The gallery code for cards with the customer's own picture. */
export const CUSTOM_IMAGE_TYPE = 99;

export interface Product {
  codigoGaleria: number;
  nomeProduto: string;
  /** In reais. */
  valorProduto: number;
  urlImagem?: string;
}

const mbp = gateway('mbp');

/** The bank may have other names for what is shown of a product. */
const productIn: (product: Product) => Product = withMembers({
  nomeProduto: /^nome/i,
  valorProduto: /^(valor|preco)/i,
  urlImagem: /imagem/i,
});

export const getStoreProductsPricesRequest = mbp.get<void, Product[], Product[]>('v1/loja/produtos/precos', {
  empty: 'O cartão personalizado está indisponível no momento.',
  read: (answer) => listIn(answer).map(productIn),
});

const NOT_UPLOADED = 'A imagem não chegou ao banco. Tente de novo.';
interface Uploaded {
  codigoImagem: number;
}
/** Only the bank knows the name of the picture's number. Without it, the card would be ordered without the picture. */
export const uploadImage = mbp.post<{ codigoModalidadeCartao: number; imagemBase64: string }, Uploaded, Record<string, number>>(
  'v1/loja/imagem',
  {
    empty: NOT_UPLOADED,
    read(answer) {
      const { codigoImagem } = withMembers({ codigoImagem: /^(codigo|numero|id|identificador)(imagem|foto|arquivo)?$/i })(answer);
      if (codigoImagem === undefined) throw new KovError(NOT_UPLOADED, { nothingDone: true });
      return { codigoImagem };
    },
  },
);

export const requestCustomCard = mbp.post<
  { numeroContaCartao: number; codigoGaleria: number; codigoImagem?: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v1/loja/cartao-personalizado', { changes: true });
