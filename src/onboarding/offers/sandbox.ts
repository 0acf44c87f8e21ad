import { ANY, answerAnyone, packagesFor } from '@/sandbox';
import { getInformation } from './operations';

/** What every account includes, which is the fee package without a price. */
const [{ includes }] = packagesFor({ mode: 'PF' });
const listaServico = [
  { nomeServico: 'Pix', textoFranquia: 'Grátis' },
  { nomeServico: 'Cartão de débito', textoFranquia: 'Incluído' },
  ...Object.entries(includes).map(([nomeServico, times]) => ({ nomeServico, textoFranquia: `${times} por mês` })),
];

export const answers = [answerAnyone(getInformation, () => ({ listaServico }), { fields: { codigoProdutoOferta: ANY } })];
