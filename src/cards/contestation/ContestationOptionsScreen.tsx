/*
 * Asks where the card is and stores the chosen answer in the draft. Answers without the card lead
 * straight to the next step, while the answer that the customer has it first opens the code page.
 * That page calls back with the code, and only a clear no from the bank keeps the customer there.
 */
import { optional } from '@/core/query';
import { isNo, isYes } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { refuseSecret, reveal } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { cardNumberOf } from '../invoices/model';
import { showPage } from '../pages';
import { codeLength, useCard } from '../store';
import { Answers } from './Answers';
import { contestation } from './draft';
import { type ContestationOption, requestCvvValidation } from './operations';
import { StepScreen } from './StepScreen';
import { translate } from './texts';

/** Customers who say that they have the card prove it with the card's code. It is checked at once and not stored. */
export default function ContestationOptionsScreen(props: FlowProps) {
  const { navigation } = props;
  const { draft, next } = useFlow(contestation, props);
  const { transaction, offer } = draft;
  // Only needed for the length of the code. The purchase may have been made with a card that isn't
  // found here, and then three digits are assumed.
  const card = useCard({ cardAccountNumber: transaction.numeroContaCartao });

  // The chosen option lives in this closure until the code has been handled. It reaches the draft
  // only through next, so leaving the code page leaves the draft without an answer.
  const askCvv = (contestationOption: ContestationOption) =>
    showPage(navigation, 'CVV', {
      titleHeader: translate('receipt.contestation.cvv.header'),
      title: translate('receipt.contestation.cvv.title'),
      description: translate('receipt.contestation.cvv.description', { final: transaction.finalCartao }),
      label: translate('receipt.contestation.cvv.label'),
      accessibilityLabel: translate('receipt.contestation.cvv.title'),
      labelButton: translate('receipt.contestation.cvv.button'),
      length: card ? codeLength(card) : 3,
      async onClick(code) {
        // If the code can't be checked now, the fraud can still be reported.
        const numeroPlastico = cardNumberOf(transaction);
        // The code is revealed only to build this request, and a purchase without a card number
        // gets no check at all.
        const check = numeroPlastico ? requestCvvValidation({ numeroPlastico, cvv: reveal(code) }) : undefined;
        const checked = check && (await run(() => optional(check)));
        // A missing result isn't a no, so a failed check gets past this line. After a real no the
        // page stays open, and the customer can type the code again.
        if (isNo(checked?.indicadorCvvValido)) return void refuseSecret(code, 'Código incorreto. Confira no cartão.');
        // The code page has to go before the next step opens, or going back from that step would
        // lead to it.
        navigation.pop(1);
        await next({ contestationOption });
      },
    });

  return (
    <StepScreen title={`Onde está o cartão${transaction.finalCartao && ` final ${transaction.finalCartao}`}?`}>
      <Answers
        answers={offer?.listaOpcoes ?? []}
        onChoose={(option) => (isYes(option.indicadorPosseCartao) ? askCvv(option) : next({ contestationOption: option }))}
      />
    </StepScreen>
  );
}
