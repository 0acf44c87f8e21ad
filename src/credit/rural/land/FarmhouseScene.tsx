/*
 * Lets the customer tick plots, records them at the bank and then leads on to the guarantor or the
 * insurance. It loads no plots itself: they come from `farmhouseItems` in the flow's draft, so an
 * earlier step must have put them there, or the list is empty. The marked ids are the only state,
 * and both the total area and the request are derived from them.
 */
import { useState } from 'react';
import { isYes } from '@/core/text';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ruralFlow } from '../proposal/flow';
import { proceedToGuarantorOrInsuranceScene } from '../proposal/proceedToGuarantorOrInsuranceScene';
import { sumOf, writeQuantity } from '../quantities';
import { RuralPage } from '../RuralPage';
import { requestEditFarmhouse } from './operations';

const MISSING = 'Selecione ao menos uma gleba.';

/** The customer chooses the mapped plots to be financed. */
export default function FarmhouseScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta, isPecuario, farmhouseItems: listaGleba = [] } = flow.draft;
  // Only the starting marks: once the state exists, a later change of the draft doesn't alter what
  // is ticked.
  const used = listaGleba.filter(({ indicadorGlebaUtilizado }) => isYes(indicadorGlebaUtilizado));
  /** In the order in which they were selected. */
  const [marked, setMarked] = useState(new Set(used.map(({ codigoObjetoGleba }) => String(codigoObjetoGleba))));
  // Goes through the marks and not through the plots, to keep the order of selection: marking 7
  // and then 3 sends 7 first. The checkboxes work with text ids, so the numeric codes are
  // converted for comparing. A mark without a plot in the list drops out.
  const chosen = [...marked].flatMap((id) => listaGleba.filter(({ codigoObjetoGleba }) => String(codigoObjetoGleba) === id));

  async function proceed() {
    const glebas = chosen.map(({ codigoObjetoGleba, quantidadeAreaNaoCultivado }) => ({
      codigoObjetoGleba,
      quantidadeAreaNaoCultivado,
    }));
    const isRecorded = await run(() => requestEditFarmhouse({ numeroProposta, listaGleba: glebas }));
    // Without a truthy result from `run` the customer stays here, with the marks as they were.
    if (isRecorded) await proceedToGuarantorOrInsuranceScene(flow);
  }

  return (
    <RuralPage
      progress={65}
      title={isPecuario ? 'Onde fica o rebanho?' : 'Onde você vai plantar?'}
      text="Marque as glebas que o financiamento vai usar."
      onSubmit={proceed}
      onError={() => KovAlert.alert(MISSING, 'INFO')}
      footer={
        <>
          <SimpleLine
            label="Área das glebas"
            value={`${writeQuantity(sumOf(chosen.map((each) => each.quantidadeAreaGleba)))} ha`}
          />
          <Button label="CONTINUAR" onPressFormBehavior="submit" />
        </>
      }
    >
      <CheckboxGroup
        accessibilityLabel="Glebas"
        missing={MISSING}
        options={listaGleba.map((gleba) => ({
          id: String(gleba.codigoObjetoGleba),
          label: `${gleba.nomeGleba}: ${writeQuantity(gleba.quantidadeAreaGleba)} Ha`,
          description: gleba.textoDescricaoGleba,
        }))}
        checkedIds={marked}
        onCheck={setMarked}
      />
    </RuralPage>
  );
}
