import { ANY, answerAnyone } from '@/sandbox';
import { getInformation } from './operations';

const listaServico = [
  { nomeServico: 'Pix', textoFranquia: 'Sem limite' },
  { nomeServico: 'Cartão de débito', textoFranquia: 'Incluído' },
  { nomeServico: 'Saques', textoFranquia: '4 por mês' },
  { nomeServico: 'Extratos impressos', textoFranquia: '2 por mês' },
];

export const answers = [answerAnyone(getInformation, () => ({ listaServico }), { fields: { codigoProdutoOferta: ANY } })];
