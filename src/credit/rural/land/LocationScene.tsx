/*
 * Lets the customer say how much to finance and spread it over the registered properties, in
 * hectares or animals. The properties and the maximum come from one query. The amount lives in the
 * flow's draft, while the selection is state of this scene and changes through the helpers of
 * `./selection`, which return new lists. Submitting saves both first, then asks for the mapped
 * plots, and moves on unless plots are needed and there are none.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { ChoiceRows } from '@/journeys/asking/ChoiceRows';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { MarkableRow } from '@/journeys/lists/MarkableRow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { run } from '@/journeys/task/run';
import { ruralFlow } from '../proposal/flow';
import { toProposals } from '../proposal/toProposals';
import { QuantityField } from '../QuantityField';
import { writeQuantity } from '../quantities';
import { RuralPage } from '../RuralPage';
import { askAmount } from './askAmount';
import { NO_GLEBA } from './no-gleba';
import {
  type PropertiesRecord,
  type Property,
  requestEditProperties,
  requestListFarmhouses,
  requestPropertiesList,
} from './operations';
import {
  exactAmount,
  keptIn,
  problemOfArea,
  type Selection,
  suggestAmount,
  totalOf,
  unitOf,
  withAmount,
  withoutProperty,
} from './selection';

/** The customer chooses the land or the animals to be financed. */
export default function LocationScene(props: FlowProps) {
  const { navigation } = props;
  const { draft, change, next } = useFlow(ruralFlow, props);
  const { numeroProposta, isPecuario, backToHome, proposal } = draft;
  const query = useAnswer(requestPropertiesList, { numeroProposta, numeroVersaoProposta: 1, numeroSequencialItem: 1 });
  // Undefined until the customer changes something. Till then the selection saved at the bank
  // shows through, which arrives after the first render and so can't be the initial state.
  // Unmarking everything gives an empty list, not undefined, so the saved selection doesn't come
  // back.
  const [chosen, setSelection] = useState<Selection>();
  const selection = chosen ?? (query.data ? keptIn(query.data) : []);
  // Caps the amount taken from an earlier proposal: with a maximum of 120, an earlier 80 stays 80,
  // and 150 becomes 120. An amount already in the draft takes precedence over both.
  const { valorAreaBeneficiado: most = 0 } = query.data ?? {};
  // An earlier proposal may cover less than it could.
  const area = draft.area ?? Math.min(proposal?.quantidadeAreaUnidade ?? most, most);

  useBack(async () => {
    const question = {
      title: 'Atenção',
      text: 'Caso volte, será gerada uma nova proposta.',
      yes: 'Voltar',
      no: 'Ficar aqui',
    };
    // With `backToHome` set, the question is skipped and the customer goes back at once.
    if (backToHome || (await ask(question))) navigation.goBack();
  });

  // Serves both for marking a property and for changing its amount. A property already selected
  // starts with its own amount. Otherwise the rest is suggested: of 100 hectares with 70 placed
  // elsewhere, that is 30, or the property's size if smaller. When nothing is left to place, its
  // whole size is suggested.
  async function enter(property: Property, record: PropertiesRecord) {
    const initial =
      selection.find(({ codigoImovel }) => codigoImovel === property.codigoImovel)?.detail ??
      suggestAmount(selection, area, property);
    const amount = await askAmount({ property, unit: unitOf(record), initial });
    // Closing the window gives undefined and changes nothing, so a property that was being marked
    // stays unmarked.
    if (amount !== undefined) setSelection(withAmount(selection, property.codigoImovel, amount));
  }

  async function proceed() {
    const listaImovel = selection.map(({ codigoImovel, detail }) => ({ codigoImovel, valorQuantidadeArea: detail }));
    // The order matters: the list of plots depends on the properties saved for the proposal, so
    // asking earlier would bring the plots of the previous choice.
    const plots = await run(async () => {
      await requestEditProperties({ numeroProposta, valorAreaBeneficiado: area, listaImovel });
      // The empty object keeps a missing list apart from a failed task: it is truthy, so only a
      // `run` without a result ends at the check below.
      return (await optional(requestListFarmhouses({ numeroProposta }))) ?? {};
    });
    if (!plots) return;
    // The plots are chosen much later, and without any the proposal ends there. So the customer maps them first, or changes the property.
    const lacksPlots = isYes(plots.indicadorNecessidadeGleba) && !plots.listaGleba?.length;
    const question = { title: 'Atenção', text: NO_GLEBA, yes: 'Continuar depois', no: 'Trocar imóvel' };
    // “Trocar imóvel” needs no code: the customer simply remains here, with the selection intact.
    if (!lacksPlots) void next();
    else if (await ask(question)) toProposals(navigation);
  }

  function footerOf(record: PropertiesRecord) {
    // The footer shows the sum over the selected properties, which may differ from the amount to
    // finance in the field above.
    const { name, isWhole } = unitOf(record);
    return (
      <>
        <SimpleLine
          label={isPecuario ? 'Quantidade' : 'Área Disponível'}
          value={`${writeQuantity(totalOf(selection), isWhole)} ${name}`}
        />
        <Button label="CONTINUAR" onPressFormBehavior="submit" />
      </>
    );
  }

  // A row reacts in two ways: its mark adds or removes the property, while pressing the line opens
  // the amount window in either case. Removing asks nothing.
  function rowOf(property: Property, record: PropertiesRecord) {
    const { codigoImovel, nomeImovel, nomeMunicipio, valorQuantidadeAreaCadastro } = property;
    const { name, isWhole } = unitOf(record);
    const write = (quantity: number) => `${writeQuantity(quantity, isWhole)} ${name}`;
    // This property's entry in the selection. Inside this function it hides the state of the same
    // name.
    const chosen = selection.find((each) => each.codigoImovel === codigoImovel);
    return (
      <MarkableRow
        key={codigoImovel}
        label={nomeImovel}
        isMarked={chosen !== undefined}
        onMark={() => (chosen ? setSelection(withoutProperty(selection, codigoImovel)) : void enter(property, record))}
      >
        <NavigationLine
          chevron={false}
          label={nomeImovel}
          description={`${nomeMunicipio} · ${write(valorQuantidadeAreaCadastro)}`}
          value={chosen && write(chosen.detail)}
          onPress={() => void enter(property, record)}
        />
      </MarkableRow>
    );
  }

  // Stays undefined while the query has no data, so the introduction already shows during loading.
  // A missing list counts as an empty one, and then both the introduction and the footer with its
  // button go.
  const hasNoLand = query.data && !query.data.listaImovel?.length;
  return (
    <RuralPage
      progress={25}
      title={isPecuario ? 'Onde está o rebanho?' : 'Onde fica a lavoura?'}
      text={
        hasNoLand ? undefined : `Marque os imóveis, e diga ${isPecuario ? 'quantos animais' : 'que área'} de cada um financiar.`
      }
      onSubmit={() => void proceed()}
      footer={query.data && !hasNoLand && footerOf(query.data)}
    >
      <Loaded
        query={query}
        listIn={({ listaImovel }) => listaImovel}
        empty={{
          iconName: 'home',
          title: 'Você ainda não tem imóveis rurais no cadastro',
          text: 'Procure sua agência para cadastrar suas terras, e volte a esta proposta depois.',
          action: talkToUs,
        }}
      >
        {(record, lands) => {
          // The field below passes an amount to the draft only if `problemOfArea` finds nothing
          // wrong, so the draft keeps the last valid one while the customer types. `exactAmount`
          // restores lost decimals: with a maximum of 12.3456, a typed 12.35 is stored as 12.3456.
          const { name, isWhole } = unitOf(record);
          return (
            <>
              <QuantityField
                name="valorAreaBeneficiado"
                label={isPecuario ? 'Animais a financiar' : 'Área a financiar'}
                unit={name}
                isWhole={isWhole}
                initialValue={area}
                customValidation={({ value }: { value: number }) => problemOfArea(value, record)}
                onChange={({ value }) => !problemOfArea(value, record) && change({ area: exactAmount(value, most) })}
              />
              <ChoiceRows label="Seus imóveis" isChosen={selection.length > 0} missing="Selecione ao menos um imóvel.">
                <CardRows title="Seus imóveis">{lands.map(({ imovel }) => rowOf(imovel, record))}</CardRows>
              </ChoiceRows>
            </>
          );
        }}
      </Loaded>
    </RuralPage>
  );
}
