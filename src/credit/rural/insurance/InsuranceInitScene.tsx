/*
 * Shows the offer that openInsurances has put in the draft, or a note that says why there is none.
 * Turning the switch runs turnPledgeOrLife and stores the insurance it returns in the draft, from
 * which the switch takes its position. Continuing calls getInsuranceAgricultural, which chooses
 * between the agricultural, the life and the last step.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { ruralFlow } from '../proposal/flow';
import { getInsuranceAgricultural } from './checks';
import { InsuranceOffer } from './InsuranceOffer';
import { InsuranceStep } from './InsuranceStep';
import { turnPledgeOrLife } from './inclusion';
import { requestItemsInsurancePledge } from './operations';

const HELP = {
  title: 'Sobre o Seguro Penhor Rural',
  text: 'O Kov Seguro Penhor Rural foi criado para proteger os bens dado em garantia de empréstimos ou financiamentos oriundos de operações de crédito rural concedidos pelo Kovara. Caso seu equipamento, que foi dado em garantia do financiamento sofra algum dano, o Kov Seguro Penhor Rural recupera sua perda para que você não tenha prejuízo.',
};

/** Insurance for the goods that secure the loan. */
export default function InsuranceInitScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  // The reason wins over the offer: a failed query passes on only whyNoPledge, so a pledge from an
  // earlier visit may still be in the draft.
  const { numeroProposta, pledge, whyNoPledge } = flow.draft;
  return (
    <InsuranceStep
      flow={flow}
      progress={75}
      title="Proteger os bens em garantia?"
      help={HELP}
      onContinue={() => void getInsuranceAgricultural(flow)}
    >
      {pledge && !whyNoPledge ? (
        <InsuranceOffer
          insurance={pledge}
          isIncluded={pledge.responseInclude !== undefined}
          onTurn={async () =>
            flow.change({ pledge: await turnPledgeOrLife(numeroProposta, pledge, requestItemsInsurancePledge) })
          }
        />
      ) : (
        <Note>{whyNoPledge ?? 'Não há seguro para os bens deste financiamento.'}</Note>
      )}
    </InsuranceStep>
  );
}
