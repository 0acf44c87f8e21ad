/*
 * Opens information sheets through tell: the text of a cover, how the care network is used, and
 * the company's registration. They share no state, and only the registration reads feature flags,
 * at the moment it is opened.
 */
import { FeatureFlag } from '@/core/flags';
import { tell } from '@/journeys/asking/ask';
import type { DentalCoverage } from '../records';

export const showCoverage = ({ nomeCobertura, textoCobertura }: DentalCoverage) =>
  tell({
    title: nomeCobertura,
    text: textoCobertura,
    yes: 'VOLTAR',
  });

export const showCareNetworkSheet = () =>
  tell({
    title: 'Rede de atendimento',
    text: 'Você escolhe o dentista entre os credenciados da Ivorel e marca a consulta direto com ele. Leve a carteirinha.',
  });

const settings = {
  ANS: 'IVOREL_REGISTRO_ANS',
  CRO: 'IVOREL_REGISTRO_CRO',
  OFFICER: 'IVOREL_RESPONSAVEL_TECNICO',
  OFFICER_CRO: 'IVOREL_RESPONSAVEL_TECNICO_CRO',
};

/** Information that the law requires from dental companies. */
export function showRegistration() {
  // A missing flag is replaced separately, so the other registration numbers still appear beside
  // 'não informado'.
  const given = (name: keyof typeof settings) => FeatureFlag.getFeatureValue(settings[name]) ?? 'não informado';
  tell({
    title: 'Registro ANS',
    text: [
      `Nº de registro na ANS-${given('ANS')} - Ivorel `,
      `Nº de registro no CRO/SP nº ${given('CRO')} `,
      `Responsável técnico: ${given('OFFICER')} - CRO/SP nº ${given('OFFICER_CRO')}`,
    ].join('\n'),
    yes: 'OK',
  });
}
