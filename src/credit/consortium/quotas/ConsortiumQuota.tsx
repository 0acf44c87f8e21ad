/*
 * Shows one quota in full: its state, credit, bid and payments, with lines that lead on to the
 * statement, the group's history and the options for managing it. The quota comes from `useQuota`,
 * and a second request, for the credit letters, depends on it. The state code picks both the card
 * and the main button, while `managementOptions` picks the lines at the end.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais, Money, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { shortPercent } from '@/journeys/charts/axis';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../shared/CreditPage';
import type { ConsortiumProps } from '../navigation';
import { useQuota } from '../queries';
import type { OfferedBid, Quota, QuotaKey } from '../records';
import { worthOf } from '../supplier/letters';
import { listCreditLetters } from '../supplier/operations';
import { ConsortiumQuotaLabels, managementOptions } from './management';
import { assetName, describeQuota, paymentFacts, quotaFacts } from './quota';
import { bidState, openFor, quotaState } from './states';

/**
 * Without a bid there are no rows to show. The percentage is a share of the credit, and `bidState`
 * turns the state code into words.
 */
const bidFacts = (bid?: OfferedBid) =>
  bid
    ? [
        ...fact('Valor', inReais(bid.valorLanceOfertado)),
        ...fact('Do crédito', shortPercent(bid.percentualLanceOfertado)),
        ...fact('Assembleia', withSlashes(bid.dataAssembleia)),
        ...fact('Situação', bidState(bid.codigoEstadoLance).label),
      ]
    : [];

/** What the letter of credit can still pay, once a part of it has been used. */
function useCreditLeft({ numeroAutorizacaoFaturamento: number }: Partial<Quota> = {}): string | undefined {
  // The number is undefined while the quota is loading, by way of the `{}` default, and for a
  // quota without a letter. The request stays off in both cases.
  const { data } = useAnswer(listCreditLetters, undefined, { enabled: number !== undefined });
  const letter = data?.listaCartaCredito?.find(({ numeroAutorizacaoFaturamento }) => numeroAutorizacaoFaturamento === number);
  // Gives an amount only for a letter that is partly used: with R$ 50.000,00 of credit and R$
  // 20.000,00 left it returns the latter, but an untouched letter gives undefined, because the
  // full credit is already among the quota's facts. The comparison is in cents.
  return letter && worthOf(letter) < Money.cents(letter.valorBem) ? writeMoney(worthOf(letter)) : undefined;
}

export default function ConsortiumQuota({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const key = route.params.customParam;
  const query = useQuota(key);
  const { data: quota } = query;
  // Called on every render, even before the quota is there, because hooks must run in the same
  // order each time.
  const creditLeft = useCreditLeft(quota);
  // Undefined until the quota has loaded, or when its state has no action; the footer then has no
  // button.
  const action = quota && quotaState(quota.codigoEstadoCota).action;
  return (
    <CreditPage
      heading={describeQuota(key)}
      footer={action && <Button label={action.label} onPress={() => void action.run({ quota, navigation })} />}
    >
      <Loaded query={query}>
        {(shown) => (
          <>
            <Title size="large">{assetName(shown)}</Title>
            <ProposalStateCard state={quotaState(shown.codigoEstadoCota)} />
            <Details details={[...quotaFacts(shown), ...fact('Crédito disponível', creditLeft)]} />
            <Details title="Seu lance" details={bidFacts(shown.lance)} />
            <Details title="Pagamentos" details={paymentFacts(shown)} />
            <CardRows title="Acompanhar">
              <NavigationLine
                label="Extrato da cota"
                prefixIconProps={{ name: 'item-receive-details' }}
                onPress={() => openFor('ConsortiumStatement')({ quota: shown, navigation })}
              />
              <NavigationLine
                label="Contemplações do grupo"
                prefixIconProps={{ name: 'user-check' }}
                onPress={() => openFor('ContemplationHistory')({ quota: shown, navigation })}
              />
            </CardRows>
            <CardRows title={ConsortiumQuotaLabels.LIST_TITLE_QUOTA_MANAGEMENT}>
              {managementOptions(shown).map(({ icon, label, run }) => (
                <NavigationLine
                  key={label}
                  testID={label}
                  label={label}
                  prefixIconProps={{ name: icon }}
                  onPress={() => void run({ quota: shown, navigation })}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
