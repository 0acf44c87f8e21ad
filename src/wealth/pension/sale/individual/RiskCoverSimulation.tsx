/*
 * Offers the risk covers that the current simulation is eligible for and prices them as the
 * customer enters values. The eligible covers are loaded once, and the switches, prices and totals
 * are held in the shared covers state. The companion cover differs from the others because its
 * price needs the partner's sex, so this screen keeps that choice and hands it to the pricing
 * request.
 */
import { useState } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { useAskedOnce } from '@/core/query';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { isReported } from '../../shared/answers';
import { CoverSimulation } from '../covers/CoverSimulation';
import { CoverSwitches, CoversScreen } from '../covers/CoversScreen';
import { COMPANION, type CoverOffer, coversAmong, coverTitle, MINOR_SON, NESTLING, RIGHT_TERM } from '../covers/cover';
import { useCovers } from '../covers/useCovers';
import { type SaleDraft, simulationOf } from '../draft';
import { consultEligibilityRiskRequest, simulateBeneficyRiskRequisition } from './operations';

const SEXES = [
  { id: 'F', label: 'Feminino' },
  { id: 'M', label: 'Masculino' },
];

const MISSING_SEX = 'Selecione o sexo do(a) companheiro(a)';

const COVERS = [NESTLING, COMPANION, MINOR_SON, RIGHT_TERM];

export default function RiskCoverSimulation(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  // Covers are looked up and priced against this id, so a simulation must have been saved in the
  // draft before this screen opens.
  const numeroSimulacao = simulationOf(quote.draft).id;
  const offers = useAskedOnce(async () => coversAmong(COVERS, await consultEligibilityRiskRequest({ numeroSimulacao })));
  // After a refusal the customer can change the plan.
  const mayChange = offers.error && isReported(offers.error);
  // A reported refusal leads back one screen, where the plan can be changed. Other errors close
  // the whole bundle, as going back wouldn't help.
  useErrorAlert(offers.error, { leave: mayChange ? props.navigation.goBack : KovBundleNavigation.closeBundle });
  const covers = useCovers(quote);
  const [sexCompanion, setSexCompanion] = useState('');
  const [isMissing, setMissing] = useState(false);

  // Returns true when a sex has been chosen and false otherwise. In the second case it also shows
  // the alert and marks the choice as missing, so the customer sees why typing a value has no
  // effect yet.
  function needsSex() {
    if (!sexCompanion) KovAlert.alert(MISSING_SEX, 'ERROR', 'Opa...');
    setMissing(!sexCompanion);
    return Boolean(sexCompanion);
  }

  // Passes no price for the companion cover, because one obtained for the previous choice doesn't
  // hold for the new sex. It also clears the error mark.
  function chooseSex(sex: string) {
    covers.price(COMPANION);
    setSexCompanion(sex);
    setMissing(false);
  }

  function drawCover(offer: CoverOffer) {
    const { codigoCobertura } = offer;
    // The sex is sent for the companion cover alone; for the others the field stays undefined.
    const textoSexo = codigoCobertura === COMPANION ? sexCompanion : undefined;
    // Amounts are cents on the screen and reais in the request, so they are converted here, at the
    // last moment.
    const simulate = (textoTipoSimulacao: string, cents: Cents) =>
      simulateBeneficyRiskRequisition({
        numeroSimulacao,
        codigoCobertura,
        textoTipoSimulacao,
        valor: Money.reais(cents),
        textoSexo,
      });
    if (codigoCobertura !== COMPANION) return <CoverSimulation offer={offer} covers={covers} simulate={simulate} />;
    return (
      <>
        <RadioButtonGroup
          label="Sexo do(a) companheiro(a)"
          error={isMissing && MISSING_SEX}
          options={SEXES}
          selectedId={sexCompanion}
          onSelect={chooseSex}
        />
        {/* The price depends on the partner's sex, so a new key resets this part when it changes. */}
        <CoverSimulation key={sexCompanion} offer={offer} covers={covers} simulate={simulate} onType={needsSex} />
      </>
    );
  }

  // The error has already been handled by the alert above, so it is removed here to keep the
  // covers screen from reporting it a second time.
  return (
    <CoversScreen quote={quote} covers={covers} offers={{ ...offers, error: null }}>
      {(list) => (
        <CoverSwitches
          offers={list}
          covers={covers}
          wordsOf={(offer) => ({ label: coverTitle(offer.codigoCobertura), description: offer.textoDescricao })}
        >
          {drawCover}
        </CoverSwitches>
      )}
    </CoversScreen>
  );
}
