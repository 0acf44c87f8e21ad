/*
 * Collects the maker, model and two years of the car, in that order, because each choice limits
 * the next. The maker and model are chosen on SearchListScreen, which shares the draft with this
 * screen, while the years are chosen in a dialog here. A car already known to the insurer supplies
 * its code at the start. The whole vehicle goes to the draft on submit.
 */
import { orFailure, useAskedOnce } from '@/core/query';
import { ChoiceLine } from '@/journeys/asking/ChoiceLine';
import { choose } from '@/journeys/asking/choose';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { tellIncomplete } from '../../quote/contacts/ContactsStep';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { type AutoDraft, type ChosenVehicle, cotacaoOf } from '../draft';
import { consultVehicleQuoteInsuranceRequest } from '../operations';
import { THE_CAR } from '../records';
import { rangeYears, rangeYearsModel, type VehicleListName } from './vehicle';

/** The insurer only knows the car of some quotes. Without it, the customer can still choose one. */
async function findKnownCar(numeroSequencialCotacao: number) {
  // A failure comes back as a value instead of an exception. The query therefore succeeds either
  // way and the form appears, while the failure is shown as an alert.
  const { data: known, failure } = await orFailure(consultVehicleQuoteInsuranceRequest({ numeroSequencialCotacao, ...THE_CAR }));
  return { codigoMarcaVeiculo: known?.codigoMarcaVeiculo, failure };
}

/** Shown if the customer opens a field that depends on an earlier one. */
const tellFieldsAbove = () => tellIncomplete('Para prosseguir, vamos precisar do preenchimento dos campos anteriores.');

export default function AutoVehicleScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const { numeroSequencialCotacao } = cotacaoOf(quote.draft);
  const query = useAskedOnce(() => findKnownCar(numeroSequencialCotacao), { of: numeroSequencialCotacao });
  useErrorAlert(query.data?.failure);
  // The draft is spread last, so the customer's choice wins over the insurer's code. The reply
  // holds only that code and no names, so without a draft the lines still ask for a choice.
  const vehicle: ChosenVehicle = { codeBrandVehicle: query.data?.codigoMarcaVeiculo, ...quote.draft.vehicle };
  const { nameManufacturerSelected, nameModelSelected, yearManufacturing, yearModel } = vehicle;
  // Adds to the merged vehicle, so the first change also carries the insurer's code into the
  // draft.
  const change = (changes: ChosenVehicle) => quote.change({ vehicle: { ...vehicle, ...changes } });

  function search(list: VehicleListName) {
    // Looks empty, but writes the merged vehicle to the draft. Without it, the insurer's code
    // would not be there when the search screen opens.
    change({});
    quote.show('SearchListScreen', { list });
  }
  // Closing the dialog without a year leaves the vehicle as it is.
  async function chooseYear(title: string, years: number[], take: (year: number) => void) {
    const year = await choose({ title, options: years.map((value) => ({ label: String(value), value })) });
    if (year) take(year);
  }
  // The model years on offer depend on the year of manufacture. Going from 2019 to 2020 therefore
  // clears the model year, while choosing 2019 again keeps it.
  const chooseManufacturing = () =>
    chooseYear('Ano de fabricação', rangeYears(), (year) =>
      change({ yearManufacturing: year, yearModel: year === yearManufacturing ? yearModel : undefined }),
    );
  // Called only once the year of manufacture is known, since the range is computed from it.
  const chooseModelYear = () =>
    chooseYear('Ano do modelo', rangeYearsModel(yearManufacturing), (year) => change({ yearModel: year }));

  // Each line checks only the one above it, which is enough because that one could not be filled
  // in before its own predecessor. Submitting passes the merged vehicle, so the insurer's code
  // reaches the draft even if nothing was changed. The button also appears after a failed request,
  // because findKnownCar still gives a result.
  return (
    <QuoteScreen
      quote={quote}
      title="Qual é o seu carro?"
      next={query.data && {}}
      onSubmit={() => void quote.next({ vehicle })}
      onError={() => tellIncomplete()}
    >
      <Loaded query={query}>
        {() => (
          <CardRows>
            <ChoiceLine
              label="Marca"
              chosen={nameManufacturerSelected}
              missing="Selecione a marca do veículo"
              onPress={() => search('brand')}
            />
            <ChoiceLine
              label="Modelo e versão"
              chosen={nameModelSelected}
              missing="Selecione o modelo e versão do veículo"
              onPress={() => (nameManufacturerSelected ? search('model') : tellFieldsAbove())}
            />
            <ChoiceLine
              label="Ano de fabricação"
              chosen={yearManufacturing?.toString()}
              missing="Selecione o ano"
              onPress={() => (nameModelSelected ? chooseManufacturing() : tellFieldsAbove())}
            />
            <ChoiceLine
              label="Ano do modelo"
              chosen={yearModel?.toString()}
              missing="Selecione o ano"
              onPress={() => (yearManufacturing ? chooseModelYear() : tellFieldsAbove())}
            />
          </CardRows>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
