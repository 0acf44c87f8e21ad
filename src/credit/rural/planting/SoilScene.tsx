import { useRef } from 'react';
import { orFailure, useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { codeIn } from '../../shared/codeIn';
import { ruralFlow } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import { present } from '../requests';
import {
  type PlantingPeriod,
  requestConsultSoilAndSeed,
  requestEditSoilAndSeed,
  requestListClimates,
  requestListPlantingPeriods,
  requestListSoilsAndCycles,
  requestPlantingCalendar,
  type SoilAndSeed,
} from './operations';

/** The bank has two codes for each growing time, and may only tell one of them. */
const cycleId = ({ codigoCicloCultivoKovara: own, codigoCicloCultivoBancoCentralBrasil: other }: SoilAndSeed) =>
  String(own ?? other);

async function loadOptions(item: Parameters<typeof requestConsultSoilAndSeed>[0]) {
  const { numeroProposta } = item;
  const [options, climates, { data: known = {}, failure }] = await Promise.all([
    requestListSoilsAndCycles({ numeroProposta }),
    requestListClimates({ numeroProposta }),
    orFailure(requestConsultSoilAndSeed(item)),
  ]);
  return { ...options, listaClima: climates.listaClima ?? [], known, failure };
}

/** Only for crops whose planting dates depend on the climate risk, the soil and the seed. */
export default function SoilScene(props: FlowProps) {
  const { draft, next } = useFlow(ruralFlow, props);
  const { numeroProposta, proposal } = draft;

  const query = useAnswer(loadOptions, {
    numeroProposta,
    numeroVersaoProposta: 1,
    numeroSequencialItemProposto: proposal?.codigoItem ?? 1,
  });

  useErrorAlert(query.data?.failure);

  const periods = useRef<PlantingPeriod[]>([]);

  function chosenOf([soil, cycle]: string[]) {
    const seed = query.data?.listaCicloCultivo.find((each) => cycleId(each) === cycle);
    const { textoDescricao: _, ...codes } = seed ?? { textoDescricao: '' };
    return { numeroProposta, codigoTipoSolo: codeIn(query.data?.listaTipoSolo, 'codigoTipoSolo', soil), ...codes };
  }

  async function proceed({ soil, cycle, climate, period }: Record<string, string>) {
    const calendar = await run(async () => {
      const { codigoClima } = present(query.data?.listaClima.find((each) => String(each.codigoClima) === climate));
      const { codigoPeriodoPlantio } = present(periods.current.find((each) => String(each.codigoPeriodoPlantio) === period));
      await requestEditSoilAndSeed({ ...chosenOf([soil, cycle]), codigoClima, codigoPeriodoPlantio });
      return requestPlantingCalendar({ numeroProposta });
    });
    if (calendar) void next({ calendar });
  }

  return (
    <RuralPage
      progress={15}
      step={proposal?.textoDescricaoItem}
      title="Como é o solo, e que semente vai usar?"
      text="O zoneamento agrícola define a época de plantio de cada um."
      onSubmit={(values) => void proceed(values as Record<string, string>)}
      footer={query.data && <Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ listaTipoSolo, listaCicloCultivo, listaClima, known }) => (
          <DependentChoices
            initial={[String(known.codigoTipoSolo), cycleId(known)]}
            lists={[
              {
                name: 'soil',
                label: 'Tipo de solo',
                failure: '',
                load: async () => listaTipoSolo.map((each) => ({ id: String(each.codigoTipoSolo), label: each.textoDescricao })),
              },
              {
                name: 'cycle',
                label: 'Ciclo da cultivar',
                failure: '',
                load: async () => listaCicloCultivo.map((each) => ({ id: cycleId(each), label: each.textoDescricao })),
              },
              {
                name: 'climate',
                label: 'Clima',
                failure: '',
                load: async () => listaClima.map((each) => ({ id: String(each.codigoClima), label: each.textoDescricao })),
              },
              {
                name: 'period',
                label: 'Período de plantio',
                failure: 'Não foi possível carregar os períodos de plantio.',
                async load(...ids) {
                  const { listaPeriodoPlantio = [] } = await requestListPlantingPeriods(chosenOf(ids));
                  periods.current = listaPeriodoPlantio;
                  return listaPeriodoPlantio.map((each) => ({
                    id: String(each.codigoPeriodoPlantio),
                    label: each.textoDescricao,
                  }));
                },
              },
            ]}
          />
        )}
      </Loaded>
    </RuralPage>
  );
}
