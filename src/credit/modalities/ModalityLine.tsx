/*
 * Shows the conditions of one credit line and leads on to the simulation, a raise of the limit or
 * the terms. The line is looked up by the code in the route, and what it allows decides which
 * buttons appear and where they lead. The parameters built from the code and the seller's CNPJ are
 * handed to the next screens, so that the seller isn't lost on the way.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { needsClauses } from '../authorisation/clauses';
import { getAdhesionContractStatus } from '../authorisation/operations';
import { beginContracting } from '../contracting/flow';
import { RAISE_LIMIT, takesLimit } from '../limit-transfer/entry';
import { type CreditLine, lowestRateOf, NO_LIMIT } from '../lines/line';
import { isOfFamily, isRenewable } from '../lines/registry';
import { CreditPage } from '../shared/CreditPage';
import { trackingOf } from '../shared/events';
import { monthly } from '../shared/figures';
import { lookOf, NO_LINE, useModality } from './lines';
import { getTerm } from './operations';

const TERMS = 'Termos e condições';

/** `cnpj` is the seller who sent the customer here. */
type Props = ScreenProps<{ codeLine?: number | string; cnpj?: string }>;

/** The conditions of a credit line, before the customer enters anything. */
export default function ModalityLine({ navigation, route }: Props) {
  const { query, code, line } = useModality(route.params.codeLine);
  const params = { ...trackingOf(code), cnpj: route.params.cnpj };
  const isForGoods = isOfFamily(line, 'accessibility');
  // An unknown limit isn't the same as none: if the bank leaves it out, this is false and the
  // customer can still simulate.
  const hasNoLimit = line?.valorLimiteDisponivel === 0;
  // Here a missing limit counts as 0, so raising is offered only for a known, positive limit.
  const couldRaise = line !== undefined && takesLimit(line) && (line.valorLimiteDisponivel ?? 0) > 0;
  // Asked only if the answer matters. Until it arrives `adhesion` is undefined, which keeps the
  // button for raising the limit hidden.
  const adhesion = useAnswer(getAdhesionContractStatus, undefined, { enabled: couldRaise }).data;

  // Goods skip the screen for the amount and go straight to contracting with the line. Other lines
  // navigate with the parameters, renewable ones to the form that asks for the seller.
  function simulate() {
    if (isForGoods) beginContracting({ line }, navigation);
    else navigation.navigate(isRenewable(line) ? 'SimulateWithCNPJ' : 'CdcModalitiesAmountLoan', params);
  }
  // The amount for goods is the sum of their prices, so in that case the customer returns to this screen.
  const raiseLimit = (creditLine: CreditLine) =>
    navigation.navigate('LimitTransferGeneric', {
      ...params,
      creditLine,
      nextScreen: isForGoods ? undefined : 'CdcModalitiesAmountLoan',
    });
  async function readTerms() {
    const terms = await run(() => getTerm());
    const text = terms?.flatMap(({ textoNoticia }) => textoNoticia).join('\n\n');
    // An empty list still counts as an answer: its joined text is '', so the screen opens with the
    // fallback sentence. Without any result the customer stays here.
    if (terms)
      navigation.navigate('CheckSimulationInfo', {
        ...trackingOf(code),
        title: TERMS,
        text: text || 'Os termos não estão disponíveis agora.',
      });
  }

  // The footer needs a line whose limit isn't 0. In the content, the message about a missing limit
  // comes first, then the details, and NO_LINE is left for a code that matches no line.
  return (
    <CreditPage
      title={line?.nomeLinhaCredito}
      text={line && lookOf(line).text}
      footer={
        line &&
        !hasNoLimit && (
          <>
            <Button label="Simular" onPress={simulate} />
            {couldRaise && adhesion && !needsClauses(adhesion) && (
              <Button label={RAISE_LIMIT} kind="transparent" onPress={() => raiseLimit(line)} />
            )}
          </>
        )
      }
    >
      <Loaded query={query}>
        {() =>
          hasNoLimit ? (
            <Message {...NO_LIMIT} />
          ) : line ? (
            <Details
              details={[
                ...fact('Seu limite', inReais(line.valorLimiteDisponivel)),
                ...fact('Juros a partir de', monthly(lowestRateOf(line))),
                ...fact(
                  'Prazo',
                  line.quantidadeMaximoParcela !== undefined && `Até ${writeMonths(line.quantidadeMaximoParcela)}`,
                ),
              ]}
            />
          ) : (
            <Message {...NO_LINE} />
          )
        }
      </Loaded>
      <CardRows>
        {isRenewable(line) && (
          <NavigationLine label={TERMS} prefixIconProps={{ name: 'file-document' }} onPress={() => void readTerms()} />
        )}
      </CardRows>
    </CreditPage>
  );
}
