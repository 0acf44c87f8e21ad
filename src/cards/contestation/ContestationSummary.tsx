import { useAnswer } from '@/core/query';
import { backBefore } from '@/journeys/flow/backBefore';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { findAdditionalCards, listAdditional } from '../additional/query';
import { cardNumberOf } from '../invoices/model';
import { isOffered, openCardOption } from '../options';
import { reissueOption } from '../reissue/options';
import { changeCard, isBlocked, isDigital, nameCard, numberOf, useCards } from '../store';
import { contestation, isFraud } from './draft';
import { writeAmount } from './StepScreen';
import { translate } from './texts';

const LIST = 'ContestationCardSelection';

export default function ContestationSummary(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(contestation, props);
  const { transaction, contested } = draft;
  const hasList = navigation.getState().routes.some(({ name }) => name === LIST);
  // The purchase is no longer among those that can be disputed, so that list wouldn't show what has become of it.
  const close = () => (hasList ? backBefore(navigation, LIST) : navigation.goBack());
  const { data: known } = useCards();
  // An account can have several cards, such as virtual ones. Only the one that paid is in danger.
  const own = isFraud(draft) ? known?.cards.find((each) => numberOf(each) === cardNumberOf(transaction)) : undefined;
  const { numeroContaCartao, finalCartao } = transaction;
  const others = useAnswer(findAdditionalCards, known && isFraud(draft) && !own ? { numeroContaCartao } : null);
  const additional = others.data?.additionalCards.find((each) => each.quatroUltimosDigitosCartao === finalCartao);
  const card = own ?? additional?.card;
  // The additional card may have been replaced, and purchases that aren't posted yet don't say who has the card.
  const isAdditional = Boolean(additional) || Number(transaction.numeroSequencialTitularidadePortador) > 1;
  // Only main and additional cards have a code, which the bank asks for.
  const isReplaced = Boolean(others.data && !isAdditional && draft.contestationOption);
  const list = own ? undefined : () => listAdditional({ numeroContaCartao });
  // The bank may leave the card as it is. Customers mustn't believe that it's blocked while somebody else can still use it.
  const block = card &&
    !isBlocked(card) && { label: 'Bloquear cartão', onPress: () => void run(() => changeCard(card, 'blocked', true, { list })) };
  const reissue = {
    label: 'Solicitar segunda via',
    onPress: () =>
      card && isOffered(reissueOption, card)
        ? void openCardOption(reissueOption, card, navigation)
        : navigation.replace('ChooseCard', { action: 'SEGUNDA_VIA' }),
  };
  const showAdditional = {
    label: 'Ver cartões adicionais',
    onPress: () => navigation.replace('AdditionalCardsCenter', { cardAccountNumber: numeroContaCartao }),
  };
  const help = isAdditional ? showAdditional : reissue;
  // The bank doesn't ask where a digital card is, but it can get another number.
  const canHelp = Boolean(draft.contestationOption || (card && isDigital(card)));
  return (
    <ResultScreen
      title="Contestação registrada"
      amount={writeAmount(transaction)}
      text={translate('receipt.contestation.analysis')}
      details={[
        ...fact('Protocolo', contested?.numeroProtocolo),
        ...fact('Compra', transaction.textoMovimentoContaCartao),
        ...fact('Situação', contested?.textoSituacao),
        ...(card ? fact(nameCard(card), isBlocked(card) ? 'Bloqueado' : 'Ainda não bloqueado') : []),
        ...fact(
          'Cartão usado',
          isFraud(draft) && !card && `Final ${finalCartao}, ${isReplaced ? 'já substituído' : 'confira se está bloqueado'}`,
        ),
      ]}
      next={block || (canHelp && !isReplaced && !others.isLoading ? help : undefined)}
      onClose={close}
    />
  );
}
