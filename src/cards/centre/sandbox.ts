import { ANY, answer, type MenuEntry } from '@/sandbox';
import { modalityOf } from '../store/sandbox';
import { cardBenefitsRequest } from './operations';

const benefits = [
  ['Cinema em dobro', 'Dois ingressos pelo preço de um, às quartas'],
  ['Farmácia', '15% de desconto na Boa Hora'],
  ['Hospedagem', '10% de desconto em pousadas parceiras'],
].map(([nomeBeneficio, textoDescricaoBeneficio], index) => ({
  codigoBeneficio: index + 1,
  nomeBeneficio,
  textoDescricaoBeneficio,
}));

export const answers = [
  answer(
    cardBenefitsRequest,
    ({ customer, body }) => {
      const card = customer.cards.find((each) => modalityOf(each) === Number(body.codigoModalidade));
      return { listaBeneficio: customer.mode === 'PF' && card?.limit ? benefits : [] };
    },
    { fields: { codigoModalidade: ANY } },
  ),
];

export const menu: MenuEntry[] = [
  { group: 'Cartões', place: 10, text: 'Meus cartões', screen: 'CardTimeline', description: 'Fatura, compras e limite' },
];
