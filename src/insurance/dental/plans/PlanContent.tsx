/*
 * Shows the covers of a plan as rows that open a sheet with the full text, followed by links to
 * the care network and the company's registration. Only the covers are loaded; the two links work
 * without them.
 */
import { FeatureFlag } from '@/core/features';
import { useAnswer } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { listPlanCoverages } from '../operations';
import type { DentalCoverage, DentalPlan } from '../records';
import { modalityOf } from './usePlans';

/** What a plan covers, and which company provides it. */
export function PlanContent({ plan }: { plan: DentalPlan }) {
  // Uses the same modalityOf as the preloading in usePlans.ts. Both inputs must stay equal, or the
  // covers fetched ahead for the preselected plan don't serve this request.
  const query = useAnswer(listPlanCoverages, modalityOf(plan));
  return (
    <>
      <Loaded query={query} what="as coberturas" empty={null}>
        {(coverages) => (
          <Figures
            sections={[
              {
                title: 'O que o plano cobre',
                rows: coverages.map((each) => ({ label: each.nomeCobertura, onPress: () => showCoverage(each) })),
              },
            ]}
          />
        )}
      </Loaded>
      <CardRows>
        <LinkLine icon="ui-location" label="Rede de atendimento" onPress={showCareNetworkSheet} />
        <LinkLine icon="ui-information" label="Registro ANS" onPress={showRegistration} />
      </CardRows>
    </>
  );
}

/**
 * Can stand below the component that uses it, because rendering starts only after the whole module
 * has been evaluated.
 */
const showCoverage = ({ nomeCobertura, textoCobertura }: DentalCoverage) =>
  tell({
    title: nomeCobertura,
    text: textoCobertura,
    yes: 'VOLTAR',
  });

const showCareNetworkSheet = () =>
  tell({
    title: 'Rede de atendimento',
    text: 'Você escolhe o dentista entre os credenciados da Ivorel e marca a consulta direto com ele. Leve a carteirinha.',
  });

/**
 * Maps short names to feature flag keys, so that the compiler rejects a name in given() that has
 * no key.
 */
const settings = {
  ANS: 'IVOREL_REGISTRO_ANS',
  CRO: 'IVOREL_REGISTRO_CRO',
  OFFICER: 'IVOREL_RESPONSAVEL_TECNICO',
  OFFICER_CRO: 'IVOREL_RESPONSAVEL_TECNICO_CRO',
};

/** Information that the law requires from dental companies. */
function showRegistration() {
  // Reads the flag when the sheet opens, not when the module loads. Only null or undefined gives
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
