/*
 * Asks for soil, seed cycle, climate and planting period, and saves them to obtain the planting
 * calendar for the next step. Soils, cycles, climates and the earlier choice are loaded together
 * before the form appears. The periods are requested later, since they depend on the soil and
 * cycle chosen. `chosenOf` turns those two ids into the bank's codes, both for that request and
 * for saving.
 */
import { orFailure, useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { ruralFlow } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import {
  requestConsultSoilAndSeed,
  requestEditSoilAndSeed,
  requestListClimates,
  requestListPlantingPeriods,
  requestListSoilsAndCycles,
  requestPlantingCalendar,
} from './operations';

async function loadOptions(item: Parameters<typeof requestConsultSoilAndSeed>[0]) {
  const { numeroProposta } = item;
  // The three requests run in parallel. Without either of the option lists the step can't be
  // filled in, so their failure rejects the whole load. The earlier choice is dispensable: its
  // failure is returned as a value and `known` becomes empty.
  const [{ listaTipoSolo, listaCicloCultivo }, { listaClima = [] }, { data: known = {}, failure }] = await Promise.all([
    requestListSoilsAndCycles({ numeroProposta }),
    requestListClimates({ numeroProposta }),
    orFailure(requestConsultSoilAndSeed(item)),
  ]);
  return { listaTipoSolo, listaCicloCultivo, listaClima, known, failure };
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

  // Reports that the earlier choice couldn't be loaded, while the form remains usable.
  useErrorAlert(query.data?.failure);

  // Ids from the form are strings, but the bank wants numbers and two codes for the cycle, so the
  // second is looked up in the loaded list. In the sandbox, cycle "2" gives 2 and 20. Without a
  // matching cycle, both codes are undefined.
  function chosenOf([soil, cycle]: string[]) {
    const seed = query.data?.listaCicloCultivo.find((each) => String(each.codigoCicloCultivoKovara) === cycle);
    return {
      numeroProposta,
      codigoTipoSolo: Number(soil),
      codigoCicloCultivoKovara: seed?.codigoCicloCultivoKovara,
      codigoCicloCultivoBancoCentralBrasil: seed?.codigoCicloCultivoBancoCentralBrasil,
    };
  }

  async function proceed({ soil, cycle, climate, period }: Record<string, string>) {
    // The calendar depends on the saved soil and period, so the order matters. If saving fails,
    // the calendar isn't requested and the customer stays on this step.
    const calendar = await run(async () => {
      await requestEditSoilAndSeed({
        ...chosenOf([soil, cycle]),
        codigoClima: Number(climate),
        codigoPeriodoPlantio: Number(period),
      });
      return requestPlantingCalendar({ numeroProposta });
    });
    if (calendar) void next({ calendar });
  }

  // With no earlier choice, the initial ids become the text "undefined", which matches no option.
  // The button is left out until the options are there.
  return (
    <RuralPage
      progress={15}
      step={proposal?.textoDescricaoItem}
      title="Como é o solo, e que semente vai usar?"
      text="O zoneamento agrícola define a época de plantio de cada um."
      onSubmit={(values) => void proceed(values as Record<string, string>)}
      footer={query.data && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ listaTipoSolo, listaCicloCultivo, listaClima, known }) => (
          <DependentChoices
            initial={[String(known.codigoTipoSolo), String(known.codigoCicloCultivoKovara)]}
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
                // The id is our own code, the one `chosenOf` searches by.
                load: async () =>
                  listaCicloCultivo.map((each) => ({ id: String(each.codigoCicloCultivoKovara), label: each.textoDescricao })),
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
                // `chosenOf` takes the first two ids as soil and cycle, so those lists must stay
                // first and in that order. The climate has no influence on the periods.
                async load(...ids) {
                  const { listaPeriodoPlantio = [] } = await requestListPlantingPeriods(chosenOf(ids));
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
