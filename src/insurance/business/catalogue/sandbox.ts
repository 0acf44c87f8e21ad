/*
 * Defines the business product that the sandbox's insurer quotes: its questions, covers, plans,
 * payment methods and price factor. The questions about the location are taken from the catalogue
 * for homes, so a change there shows up here too. Plans refer to covers by id, and the answers to
 * the two added questions determine the factor.
 */
import type { Catalogue } from '../../property/register/sandbox';
import { choice, HOME_CATALOGUE } from '../../residential/catalogue/sandbox';
import { InsuranceType } from '../insured';

// The business insurance sold by the sandbox's insurer. Amounts are in cents.

const ACTIVITIES = ['Alimentação', 'Comércio', 'Serviços', 'Posto de combustível', 'Fogos de artifício'];
export const ACTIVITY = 'Q-obAtividade';
/**
 * Activities are numbered from 1 in the order of ACTIVITIES, so the fourth is 4 and the fifth is
 * 5. Inserting or moving an activity requires changing these constants.
 */
export const FUEL = 4;
export const FIREWORKS = 5;

const ALWAYS = ['Chaveiro', 'Encanador', 'Eletricista'];
/**
 * The order matters: the middle plan takes just the first benefit by slicing, and the largest plan
 * takes both.
 */
const benefits = [
  { id: 'BEN-EXTINTOR', name: 'Recarga de extintores', text: 'Uma vez por ano' },
  { id: 'BEN-DESCARTE', name: 'Descarte de móveis e equipamentos', text: 'Duas vezes por ano' },
];

/**
 * Each amount in a plan must lie between the least and the most of its cover, and the required
 * fire cover is part of all three plans. Theft is also tied to fire by a share: in EMP-2, 0.3 of
 * 80,000,000 is 24,000,000, well above its 5,000,000.
 */
export const BUSINESS_CATALOGUE: Catalogue = {
  group: 'empresarial',
  title: 'Seguro empresarial',
  questions: [
    // The questions about the property's location, which are the same as for homes.
    ...HOME_CATALOGUE.questions.filter(({ listaResposta }) => !listaResposta),
    choice('obTipoDeSeguro', 'O que você quer segurar?', 9, ['O imóvel e o que há nele', 'Só o imóvel', 'Só o que há nele']),
    choice('obAtividade', 'O que a empresa faz neste endereço?', 10, ACTIVITIES),
  ],
  covers: [
    { id: 'INCENDIO', name: 'Incêndio e explosão', least: 20_000_000, most: 500_000_000, isRequired: true, rate: 480 },
    { id: 'ROUBO', name: 'Roubo de bens', least: 500_000, most: 50_000_000, within: { id: 'INCENDIO', share: 0.3 }, rate: 3100 },
    { id: 'ELETRICO', name: 'Danos elétricos', least: 500_000, most: 20_000_000, rate: 2900 },
    { id: 'LUCROS', name: 'Lucros cessantes', least: 1_000_000, most: 100_000_000, rate: 900 },
    { id: 'CIVIL', name: 'Responsabilidade civil', least: 2_000_000, most: 100_000_000, rate: 650 },
  ],
  plans: [
    {
      id: 'EMP-1',
      number: 1,
      name: 'Básico',
      packages: ALWAYS,
      benefits: [],
      covers: { INCENDIO: 50_000_000 },
      service: 18_900,
    },
    {
      id: 'EMP-2',
      number: 2,
      name: 'Negócio',
      packages: [...ALWAYS, 'Vigilância'],
      benefits: benefits.slice(0, 1),
      covers: { INCENDIO: 80_000_000, ROUBO: 5_000_000, ELETRICO: 2_000_000 },
      service: 22_900,
    },
    {
      id: 'EMP-3',
      number: 3,
      name: 'Completo',
      packages: [...ALWAYS, 'Vigilância', 'Conserto de equipamentos'],
      benefits,
      covers: { INCENDIO: 120_000_000, ROUBO: 10_000_000, ELETRICO: 4_000_000, LUCROS: 15_000_000, CIVIL: 20_000_000 },
      service: 29_900,
    },
  ],
  payments: [
    ['Débito em conta corrente', 1],
    ['Cartão de crédito empresarial', 2],
    ['Boleto', 12],
  ],
  isSoldIn: () => true,
  // Both parts multiply. A fuel station that insures only its contents gets 0.7 × 2.5 = 1.75,
  // while a shop that insures property and contents gets 1.
  factor: (answerOf) =>
    (answerOf('obTipoDeSeguro') === InsuranceType.CONTENT_AND_PROPERTY ? 1 : 0.7) * (answerOf('obAtividade') === FUEL ? 2.5 : 1),
};
