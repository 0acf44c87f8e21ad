/*
 * Lets the customer add or remove the life insurance that getInsuranceLife has put in the draft.
 * The switch shows what turnPledgeOrLife returns, once flow.change has stored it. Continuing needs
 * no request here, because the last page loads its own data.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ruralFlow } from '../proposal/flow';
import { InsuranceOffer } from './InsuranceOffer';
import { InsuranceStep } from './InsuranceStep';
import { turnPledgeOrLife } from './inclusion';
import { requestItemsInsuranceLife } from './operations';

/** Insurance that repays the loan if the farmer can't. */
export default function InsuranceLifeScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta, life } = flow.draft;
  return (
    <InsuranceStep flow={flow} progress={85} title="Proteger sua família?" onContinue={() => flow.goTo('InsuranceFinishScene')}>
      {life && (
        <InsuranceOffer
          insurance={life}
          isIncluded={life.responseInclude !== undefined}
          onTurn={async () => flow.change({ life: await turnPledgeOrLife(numeroProposta, life, requestItemsInsuranceLife) })}
        />
      )}
    </InsuranceStep>
  );
}
