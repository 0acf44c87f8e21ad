/*
 * Loads the customer's FGTS offers together with the credit line they belong to, and leads from a
 * chosen offer to contracting. The number of instalments identifies an offer, and links the select
 * field, the suggestion and the simulation shown. Without offers, the page explains the obstacle
 * if there is one, or says that nothing can be advanced now. Instalments already advanced are
 * listed in each of these cases, and the highest possible advance is simulated only on request.
 */
import { type Given, type ScreenName, type ScreenProps, unchecked } from '@/core/navigation';
import { answerAtHand, optional, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { CardRows } from '@/journeys/pages/CardRows';
import { fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { showClauses } from '../authorisation/clauses';
import { CreditLineCodes } from '../lines/codes';
import type { CreditLine } from '../lines/line';
import { getCreditLinesForClient } from '../lines/operations';
import { isOfFamily } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { registerCloseScreen, trackingOf } from '../shared/events';
import { yearly } from '../shared/figures';
import { convertNumberOperation } from '../shared/format';
import { anticipate, chosenYears, describeYears } from './anticipate';
import { FgtsInstalmentRow } from './FgtsInstalmentRow';
import { consultarRegistrosAntecipacaoCreditoFgtsCloudV1, type FgtsInstalment, simularAnosFgtsOperacaoTeto } from './operations';
import { HEADING, MORE_INFORMATION } from './texts';

const USUAL_YEARS = 3;
/**
 * Serves as the option's id and as the key for `useChosen`, so two offers with the same number of
 * instalments could not be told apart.
 */
const yearsIn = ({ listaParcela }: { listaParcela: unknown[] }) => String(listaParcela.length);

async function load() {
  // Both requests run at the same time. The list of lines may be missing without stopping the
  // page, and the fallback line below makes up for it.
  const [records, lines] = await Promise.all([
    consultarRegistrosAntecipacaoCreditoFgtsCloudV1(),
    optional(answerAtHand(getCreditLinesForClient)),
  ]);
  // Needed only if the list has no line of the FGTS family. Customers without an account have a
  // line code of their own.
  const codigoLinhaCredito = KovUser.isNaoCorrentista() ? CreditLineCodes.ANTECIPE_NC : CreditLineCodes.ANTECIPE;
  const line: CreditLine = lines?.listaLinhaCredito.find((each) => isOfFamily(each, 'fgts')) ?? {
    codigoLinhaCredito,
    nomeLinhaCredito: HEADING,
  };
  return { ...records, line };
}

/** Lets the customer choose how many future withdrawals to receive now, and shows those already advanced. */
export default function FgtsAnticipation({ navigation }: ScreenProps) {
  const query = useAnswer(load);
  // Until the data has arrived, the lists are empty and `line` is undefined, which also keeps the
  // footer hidden.
  const { line, obstacle, simulations: offered = [], anticipated = [], contracts = [] } = query.data ?? {};
  // With offers of 1 to 5 instalments, the one with 3 is suggested. With only 1 and 2, it is the
  // last in the list, and with no offers there is no suggestion.
  const suggested = offered.find(({ listaParcela }) => listaParcela.length === USUAL_YEARS) ?? offered.at(-1);
  const [simulacao, choose] = useChosen(offered, yearsIn, { suggested });

  // Adds the line's tracking to the parameters of each screen opened through here. It is spread
  // last and so wins over a parameter of the same name. The line may still be undefined at this
  // point, hence the `?.`.
  const open = <Name extends ScreenName>(screen: Name, ...[params]: Given<Name, 'codeLine'>) =>
    unchecked(navigation).navigate(screen, { ...params, ...trackingOf(line?.codigoLinhaCredito) });
  // The details screen gets the whole list and a position in it, not a single instalment. The
  // position is the array index, so the first instalment is 0.
  const showInstalment = (listaParcela: FgtsInstalment[], numeroParcela: number, contract?: string) =>
    open('CentralCreditFGTSInstalmentDetails', { simulacao: { listaParcela }, numeroParcela, contract });
  // Takes the line as a parameter, because the one outside may be undefined. If the simulation
  // fails, the customer stays on this page.
  async function simulateCeiling(line: CreditLine) {
    const { codigoLinhaCredito } = line;
    const ceiling = await run(() => simularAnosFgtsOperacaoTeto({ codigoLinhaCredito }));
    if (ceiling) open('CentralCreditFGTSCeiling', { line, simulacao: ceiling });
  }
  const row = (label: string, name: string, onPress: () => void) => (
    <NavigationLine label={label} prefixIconProps={{ name }} onPress={onPress} />
  );

  // The button needs both a line and an offer. When the customer asks again after an obstacle,
  // `throwOnError` makes a failed refetch reject, so that `run` learns of the failure instead of
  // taking it for a success.
  return (
    <CreditPage
      heading={HEADING}
      onClose={() => registerCloseScreen('antecipação')}
      footer={
        line &&
        offered.length > 0 && (
          <ChoiceButton
            label="Continuar"
            chosen={simulacao}
            onPress={(chosen) => anticipate(line, chosen, chosenYears, navigation)}
          />
        )
      }
    >
      <Loaded shape="amount" query={query}>
        {({ line }) => (
          <>
            {offered.length > 0 ? (
              <>
                {simulacao && <AmountHead amount={inReais(simulacao.valorSolicitado)} text="É o que você recebe agora." />}
                <SelectField
                  label="Saques que você antecipa"
                  optionsList={offered.map((each) => ({
                    id: yearsIn(each),
                    label: describeYears(each),
                    description: `Você recebe ${inReais(each.valorSolicitado)}`,
                  }))}
                  value={simulacao && yearsIn(simulacao)}
                  onSelect={choose}
                />
                {simulacao && (
                  <CardRows title="Pagas pelo seu FGTS">
                    {simulacao.listaParcela.map((instalment, place, all) => (
                      <FgtsInstalmentRow
                        key={instalment.dataVencimentoParcela}
                        instalment={instalment}
                        more={fact('CET', yearly(instalment.valorEfetivoAnual))[0]}
                        onPress={() => showInstalment(all, place)}
                      />
                    ))}
                  </CardRows>
                )}
              </>
            ) : obstacle ? (
              <Message
                iconName="coins"
                {...obstacle}
                action={{ label: 'Consultar de novo', onPress: () => void run(() => query.refetch({ throwOnError: true })) }}
              />
            ) : (
              <Message
                iconName="coins"
                title="Não há saques para antecipar agora"
                text="A cada aniversário um novo ano fica disponível."
              />
            )}
            <CardRows title="Já antecipados">
              {anticipated.map((instalment, place, all) => {
                // `contracts` runs parallel to `anticipated`: the contract at position 2 belongs
                // to the instalment at position 2, so neither list may be sorted or filtered
                // alone. The key joins contract and due date, because instalments of different
                // contracts could fall due on the same day.
                const contract = contracts[place];
                return (
                  <FgtsInstalmentRow
                    key={contract + instalment.dataVencimentoParcela}
                    instalment={instalment}
                    more={fact('Nº do contrato', contract && convertNumberOperation(contract))[0]}
                    onPress={() => showInstalment(all, place, contract)}
                  />
                );
              })}
            </CardRows>
            <CardRows>
              {offered.length > 0 && row('Antecipar o máximo', 'dollar-rising', () => void simulateCeiling(line))}
              {row(MORE_INFORMATION.title, 'ui-information', () => open('CheckSimulationInfo', MORE_INFORMATION))}
              {row('Cláusulas gerais', 'arq-pdf', () => void showClauses(navigation, line.codigoLinhaCredito))}
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
