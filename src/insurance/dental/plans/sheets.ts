import { FeatureFlag } from '@/core/flags';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import type { DentalCoverage } from '../records';

export const showCoverage = ({ nomeCobertura, textoCobertura }: DentalCoverage, screen: string) =>
  tellInSheet({
    id: `DENTAL_BOTTOM_SHEET_COVERAGE${screen}`,
    title: nomeCobertura,
    text: textoCobertura,
    close: 'VOLTAR',
  });

export const showCareNetworkSheet = () =>
  tellInSheet({
    id: 'bottom_sheet_rede_atendimento',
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
  const given = (name: keyof typeof settings) => FeatureFlag.getFeatureValue(settings[name]) ?? 'não informado';
  tellInSheet({
    id: 'bottom_sheet_informacoes_adicionais',
    title: 'Registro ANS',
    text: [
      `Nº de registro na ANS-${given('ANS')} - Ivorel `,
      `Nº de registro no CRO/SP nº ${given('CRO')} `,
      `Responsável técnico: ${given('OFFICER')} - CRO/SP nº ${given('OFFICER_CRO')}`,
    ].join('\n'),
    close: 'OK',
  });
}
