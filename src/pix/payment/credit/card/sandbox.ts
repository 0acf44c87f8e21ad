import { StringUtil } from '@/core/text';
import { type Answer, answer } from '@/sandbox';
import { calculateCardCost, consultCardPixAuthorization, listPixCards } from './operations';

const RATE = 0.0399;
const TAX = 0.0038;
const flag = (isOn: boolean): 'S' | 'N' => (isOn ? 'S' : 'N');
const percent = (share: number) => `${StringUtil.formatStringToPtBrLocaleValue(share * 100)}%`;
const card = (identificadorCartao: string, textoPlastico: string, ending: string) => ({
  identificadorCartao,
  textoPlastico,
  textoFinalPlastico: `Final ${ending}`,
  textoPercentualTaxaJuroMensal: `${percent(RATE)} a.m.`,
});

export const answers: Answer[] = [
  answer(consultCardPixAuthorization, ({ customer }) => ({
    indicadorAutorizadoPagamentoInstantaneo: flag(customer.mode === 'PF'),
  })),
  answer(listPixCards, () => ({ listaCartao: [card('4412', 'Kovara Ouro', '4412'), card('9027', 'Kovara Viagem', '9027')] })),
  answer(calculateCardCost, ({ body: { valor } }) => {
    const [valorJuros, valorImposto] = [RATE, TAX].map((share) => Math.round(valor * share * 100) / 100);
    return {
      valorJuros,
      valorImposto,
      valorFinanciado: Math.round((valor + valorJuros + valorImposto) * 100) / 100,
      textoCustoEfetivoTotal: `${percent((1 + RATE + TAX) ** 12 - 1)} a.a.`,
    };
  }),
];

export const pilots = ['PIX_CREDIT_CARD_PAYMENT'];
