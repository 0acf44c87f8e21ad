import { useState } from 'react';
import { isYes } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CheckLine } from '../../shared/CheckLine';
import { ruralFlow } from '../proposal/flow';
import { proceedToGuarantorOrInsuranceScene } from '../proposal/proceedToGuarantorOrInsuranceScene';
import { sumOf, writeQuantity } from '../quantities';
import { RuralPage } from '../RuralPage';
import { requestEditFarmhouse } from './operations';

/** The customer chooses the mapped plots to be financed. */
export default function FarmhouseScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta, isPecuario, farmhouseItems: listaGleba = [] } = flow.draft;
  const used = listaGleba.filter(({ indicadorGlebaUtilizado }) => isYes(indicadorGlebaUtilizado));
  /** In the order in which they were selected. */
  const [marked, setMarked] = useState(used.map(({ codigoObjetoGleba }) => codigoObjetoGleba));
  const chosen = marked.flatMap((key) => listaGleba.filter(({ codigoObjetoGleba }) => codigoObjetoGleba === key));

  async function proceed() {
    if (chosen.length === 0) return KovAlert.alert('Selecione ao menos uma gleba.', 'INFO');
    const glebas = chosen.map(({ codigoObjetoGleba, quantidadeAreaNaoCultivado }) => ({
      codigoObjetoGleba,
      quantidadeAreaNaoCultivado,
    }));
    const isRecorded = await run(() => requestEditFarmhouse({ numeroProposta, listaGleba: glebas }));
    if (isRecorded) await proceedToGuarantorOrInsuranceScene(flow);
  }

  return (
    <RuralPage
      progress={65}
      title={isPecuario ? 'Onde fica o rebanho?' : 'Onde você vai plantar?'}
      text="Marque as glebas que o financiamento vai usar."
      footer={
        <>
          <SimpleLine
            label="Área das glebas"
            value={`${writeQuantity(sumOf(chosen.map((each) => each.quantidadeAreaGleba)))} ha`}
          />
          <Button label="CONTINUAR" onPress={() => void proceed()} />
        </>
      }
    >
      <CardRows>
        {listaGleba.map((gleba) => {
          const key = gleba.codigoObjetoGleba;
          const isChecked = marked.includes(key);
          return (
            <CheckLine
              key={key}
              label={`${gleba.nomeGleba}: ${writeQuantity(gleba.quantidadeAreaGleba)} Ha`}
              description={gleba.textoDescricaoGleba}
              isChecked={isChecked}
              onPress={() => setMarked(isChecked ? marked.filter((each) => each !== key) : [...marked, key])}
            />
          );
        })}
      </CardRows>
    </RuralPage>
  );
}
