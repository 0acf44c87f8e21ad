/*
 * Answers the benefits request in the sandbox and adds the screen to its menu. The two sample
 * benefits cover both outcomes of the sheet: a voucher with a link and a refusal with a reason.
 */
import { answer, type MenuEntry } from '@/sandbox';
import { isCovered, policiesOf, protectsHolder } from '../policies/sandbox';
import { listBenefits } from './operations';

const BENEFITS = [
  {
    codigoBeneficio: 1,
    textoBeneficio: 'Desconto na farmácia',
    textoDescricao: 'Voucher disponível',
    valorAbrirTelaConsultaStatus: 2,
    textoLinkResgate: 'https://beneficios.kovara.test/farmacia',
  },
  {
    codigoBeneficio: 2,
    textoBeneficio: 'Ingresso de cinema',
    textoDescricao: 'Os ingressos deste mês acabaram',
    valorAbrirTelaConsultaStatus: 3,
    textoMotivoErro: 'OS INGRESSOS DESTE MÊS ACABARAM.',
  },
];

/**
 * One policy that both protects the holder and is covered at the bank's current time is enough to
 * get the benefits; otherwise the list is empty.
 */
export const answers = [
  answer(listBenefits, ({ bank, customer }) => ({
    listaBeneficio: policiesOf(bank, customer).some((policy) => protectsHolder(policy) && isCovered(policy, bank.clock.now()))
      ? BENEFITS
      : [],
  })),
];

export const menu: MenuEntry[] = [
  { group: 'Seguros', place: 90, text: 'Benefícios do segurado', screen: 'InsuranceBenefitsScreen', kinds: ['PF'] },
];
