/*
 * Shows the terms for the chosen plan, has the customer accept the group's rules, and signs the
 * contract. The validateAdhesion query supplies the terms, and ReadAndAccept hands them to join
 * when the customer signs. Signing notes the existing quotas, sends the adhesion with the password
 * and can look for the new quota. After success, that quota fills in the result screen.
 */
import { withSlashes } from '@/core/date';
import { orFailure, useAnswer } from '@/core/query';
import { countOf, flag, inReais, Money } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { showDocument } from '@/journeys/documents/showDocument';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { run } from '@/journeys/task/run';
import { ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { type ConsortiumProps, resetNavigation } from '../navigation';
import { getGroupRules, insertAdhesion, validateAdhesion } from '../operations';
import { findQuotas } from '../queries';
import { assetName, describeQuota, insuredFor } from '../quotas/quota';
import { showResult } from '../quotas/result';
import type { AdhesionTerms, Asset, Plan, Segment } from '../records';

/**
 * The whole choice, carried as route parameters. LifeInsurance receives it without the two health
 * flags and completes it.
 */
export interface ChosenPlan {
  segment: Segment;
  asset: Asset;
  plan: Plan;
  indicadorSeguro: boolean;
  indicadorDoenca: boolean;
  indicadorTratamento: boolean;
  prefix: string;
}

export default function PlanSimulation({ navigation, route }: ConsortiumProps<ChosenPlan>) {
  const { asset, plan, ...chosen } = route.params.customParam;
  const { codigoGrupo } = plan;
  const { trackingOptions } = route.params;
  // The same object goes to validation and to insertAdhesion, so the customer signs for exactly
  // what was validated.
  const adhesion = {
    codigoGrupo,
    codigoBem: asset.codigoBem,
    indicadorSeguro: flag(chosen.indicadorSeguro),
    indicadorPortadorDoenca: flag(chosen.indicadorDoenca),
    indicadorTratamentoSaude: flag(chosen.indicadorTratamento),
  };
  const query = useAnswer(validateAdhesion, adhesion);

  // Takes the validated terms, because the first instalment that is shown, signed and sent is
  // valorParcelaInicio, not the plan's valorParcela.
  async function join({ valorParcelaInicio }: AdhesionTerms) {
    // Recognises the customer's new quota by group, asset text and first instalment together. A
    // change to one of these in the adhesion must be followed here, or the lookup finds nothing.
    const { prepare, lookUp } = newIn(
      findQuotas,
      describeQuota,
      (quota) =>
        quota.codigoGrupo === codigoGrupo && quota.textoBem === asset.textoBem && quota.valorParcela === valorParcelaInicio,
    );
    // Kept outside sign because the lookup after signing needs the same starting point that
    // prepare noted before sending.
    let earlier = {};
    const done = await sign<object, object>({
      title: {
        does: 'hire',
        amount: { monthly: Money.cents(valorParcelaInicio) },
        payee: assetName(asset),
        source: CURRENT_ACCOUNT,
      },
      // Leaving goes to the quota list with a reset, so the customer doesn't come back to a form
      // that may already have been sent.
      leave: () => resetNavigation(navigation, 'ConsortiumQuotas'),
      text: 'A primeira parcela sai da sua conta agora.',
      // Has to finish before send: a list taken afterwards would already hold the new quota, and
      // it wouldn't stand out as new.
      prepare: async () => {
        earlier = await prepare();
        return earlier;
      },
      send: (password) => insertAdhesion({ ...adhesion, valorParcelaInicio }, password),
      lookUp,
    });
    // Without a completed signature there is no result to show.
    if (!done) return;
    // The contract is already made here, so a lookup that yields no quota only costs details: the
    // result still appears, without the sentence on the next assembly.
    const quota = (await run(() => orFailure(lookUp(earlier))))?.data;
    showResult(navigation, {
      prefix: chosen.prefix,
      title: 'Você entrou no grupo',
      text: quota && `Você já concorre na assembleia de ${withSlashes(quota.dataProximaAssembleia)}.`,
      details: [...fact('Sua cota', quota && describeQuota(quota)), ...fact('Crédito', inReais(plan.valorBem))],
    });
  }

  // The group code in the id keeps the rules of different groups apart.
  const rules = {
    id: `rules ${codigoGrupo}`,
    name: 'Regulamento do grupo',
    // The document is requested only when the customer opens it, not with the page.
    open: () =>
      showDocument(() => getGroupRules({ codigoGrupo }), { fileName: 'Regulamento do grupo.pdf', trackingOptions }, navigation),
  };
  return (
    <ReadAndAccept
      header="Nova cota"
      query={query}
      documentsOf={() => [rules]}
      agreement="Li o regulamento e quero entrar no grupo"
      signLabel="Contratar cota"
      onSign={(terms) => void join(terms)}
    >
      {(terms) => (
        <>
          <AmountHead
            amount={inReais(terms.valorParcelaInicio)}
            text={`por mês, em ${countOf(plan.quantidadeMesPrazoGrupo, 'parcela')}`}
          />
          {terms.msgSgro ? <Note>{terms.msgSgro}</Note> : null}
          <Details
            details={[
              ...fact('Bem', assetName(asset)),
              ...fact('Crédito', inReais(plan.valorBem)),
              ...fact('Grupo', String(codigoGrupo)),
              ...fact('Primeira parcela', 'Hoje'),
              ...fact('Segunda parcela', withSlashes(terms.dataSegundoParcela)),
              ...fact('Seguro de vida', terms.valorSegurado ? insuredFor(terms.valorSegurado) : 'Não'),
            ]}
          />
        </>
      )}
    </ReadAndAccept>
  );
}
