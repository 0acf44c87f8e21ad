/*
 * Lets the customer check the chosen batches and start their release. The route brings nothing but
 * numbers; getReleaseSummary loads the data, and the same lotes feed the heading, the list, the
 * button and the signature. A release with a result leads to RemittanceReleaseResult, while one
 * without leaves the customer here.
 */
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf, inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useScreenAhead } from '@/journeys/flow/useScreenAhead';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { debitOf } from '../record/listing';
import { getReleaseSummary } from '../record/operations';
import type { Batch } from '../record/types';
import { BatchSummaryList } from './BatchSummaryList';
import { releaseBatches, releaseOf } from './release';

/** The selected batches with their current data, and the signature. */
export default function RemittanceReleaseSummary({ navigation, route }: ScreenProps<{ numerosLote: number[] }>) {
  const { numerosLote } = route.params;
  useScreenAhead('RemittanceReleaseResult');
  const query = useAnswer(getReleaseSummary, { numerosLote });
  const summary = query.data;

  // Takes the loaded batches and not the numbers from the route, because the amount of each one is
  // sent with its signature and has to be the one on the screen.
  async function release({ lotes }: { lotes: Batch[] }) {
    const batchResponses = await releaseBatches(lotes);
    // Undefined means that there is nothing to show on a result screen, for example because all
    // batches were refused for one known reason, which has already been told.
    if (batchResponses) KovNavigation.moduleResetTo(routeTo('RemittanceReleaseResult', { batchResponses }), navigation);
  }

  // The button is missing until the summary has loaded, so nothing can be signed before its
  // amounts are there.
  return (
    <ScreenContainer
      header="Confira a liberação"
      footer={summary && <Button label={actionOf(releaseOf(summary.lotes))} onPress={() => release(summary)} />}
    >
      <Loaded shape="amount" query={query}>
        {({ companyInfo: [name, ...more], debitDate, batchQtd, valorTarifas, lotes }) => (
          <>
            <Title size="display">{headOf(releaseOf(lotes)).amount}</Title>
            <Paragraph>{`${countOf(batchQtd, 'lote')}, com débito ${batchQtd > 1 ? 'a partir de' : 'em'} ${debitDate}`}</Paragraph>
            {valorTarifas ? <Paragraph>{`Tarifas dos pagamentos: até ${inReais(valorTarifas)}`}</Paragraph> : null}
            <BatchSummaryList title="Lotes" items={lotes.map((batch) => ({ batch, note: debitOf(batch) }))} />
            <CardRows title="Empresa">
              <SimpleLine prefixIconProps={{ name: 'building' }} label={name} description={more.join('\n')} />
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
