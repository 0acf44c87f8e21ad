import { VEHICLE_MAKERS } from '@/sandbox';
import type { WireQuestion } from '../records';

// The car insurance sold by the sandbox's insurer. Amounts are in cents.

/** Model codes are unique across all brands. */
export const CARS = VEHICLE_MAKERS.flatMap(({ name: maker, category, models }, place) =>
  category === '1'
    ? Object.entries(models).map(([model, price], index) => ({
        maker: place + 1,
        code: (place + 1) * 100 + index + 1,
        model,
        name: `${maker} ${model}`,
        price: price * 100,
        fuel: model.includes('Elétrico') ? 'Elétrico' : 'Flex',
      }))
    : [],
);
export const CAR_MAKERS = VEHICLE_MAKERS.flatMap(({ name, category }, place) =>
  category === '1' ? { codigoProdutor: place + 1, textoProdutor: name } : [],
);

export const NOT_INCLUDED = 'Não incluído';

/** `rate` is the yearly premium in per cent of the car's value. The deductible is in per cent as well. */
export const AUTO_PLANS = [
  {
    name: 'Auto Leve',
    rate: 3.9,
    deductible: 8,
    harm: 5_000_000,
    glass: 0,
    spare: NOT_INCLUDED,
    rescue: '200 km',
  },
  { name: 'Auto Pleno', rate: 5.2, deductible: 5, harm: 10_000_000, glass: 300_000, spare: '7 dias', rescue: '500 km' },
  { name: 'Auto Total', rate: 6.6, deductible: 3, harm: 100_000_000, glass: 800_000, spare: '15 dias', rescue: 'Sem limite' },
];

/** For broken glass, whatever the plan and the car. */
export const GLASS_DEDUCTIBLE = 25_000;

/** The possible numbers of instalments, and how many per cent they add to the price. */
export const INSTALMENTS = {
  card: [1, 2, 4, 10].map((count) => ({ count, interest: 0 })),
  account: [1, 2, 4, 10].map((count) => ({ count, interest: count > 4 ? 5 : 0 })),
};

const ask = (code: number, text: string, more: Partial<WireQuestion> = {}): WireQuestion => ({
  codigoQuestaoQuestionario: code,
  textoQuestao: text,
  ...more,
});
const yesOrNo = (code: number, text: string, ...ifNot: WireQuestion[]) =>
  ask(code, text, {
    listaResposta: [
      { codigoResposta: 'S', textoResposta: 'Sim' },
      { codigoResposta: 'N', textoResposta: 'Não', listaQuestao: ifNot },
    ],
  });

export const YOUNG_DRIVER = 301;

/** The first two questions have their own fields in the app. */
export const DRIVER_QUESTIONS = [
  ask(105, 'Tipo de residência'),
  ask(285, 'CEP de pernoite'),
  yesOrNo(
    300,
    'Você é quem mais dirige o carro?',
    ask(302, 'CPF de quem mais dirige', { codigoTipoResposta: 'CPF' }),
    ask(303, 'Nascimento de quem mais dirige', { codigoTipoResposta: 'DATA' }),
  ),
  yesOrNo(YOUNG_DRIVER, 'Alguém de 18 a 25 anos dirige o carro?'),
];
export const PAPERS_QUESTIONS = [ask(106, 'Número do chassi'), yesOrNo(107, 'O carro tem rastreador?')];

export const GARAGES = ['Sim, com portão', 'Sim, no condomínio', 'Não'];
export const NO_GARAGE = 3;
export const RESIDENCES = ['Casa', 'Apartamento', 'Condomínio fechado'];
export const INSURERS = ['Tervida', 'Seguradora Ipê', 'Montante Seguros', 'Outra'];
export const CARD_LISTS: Record<number, string[]> = {
  1343: ['Visa', 'Mastercard', 'Elo', 'American Express'],
  1358: ['Serra Azul', 'Nuvem', 'Outro banco'],
};
export const INSPECTION_PLACES = [
  ['Vistoria Asa Norte', 'CLN 303 Bloco A, Brasília', '(61) 3300-1010'],
  ['Vistoria Setor Bancário', 'Setor Bancário Sul Quadra 1, Brasília', '(61) 3300-2020'],
];

/** Numbers the entries from one, and uses the insurer's names for the fields. */
export const listed = (names: string[], code: string, text: string): any[] =>
  names.map((name, place) => ({ [code]: place + 1, [text]: name }));
