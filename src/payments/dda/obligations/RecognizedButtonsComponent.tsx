/*
 * Offers lines to accept or refuse a slip, sends the choice to the bank and then offers the
 * receipt for sharing. The title and the available lines follow `slip.said` from the props, while
 * the only local state is the receipt. A new answer therefore changes the lines only once the
 * parent passes an updated slip.
 */
import { useState } from 'react';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { canBePaid, Recognition } from '../shared/constants';
import { sharePDF } from '../shared/receipt';
import { acceptRefuse } from '../slip/operations';
import type { Slip } from './slip';

const { ACCEPTED, REFUSED, UNANSWERED } = Recognition;

const isSure = (beneficiary: string) =>
  ask({
    icon: 'ui-warning',
    title: 'Recusar este boleto?',
    text: `Ele sai da sua lista a pagar e ${beneficiary} fica sabendo. Se a dívida existir, ela continua valendo.`,
    yes: 'Recusar boleto',
    no: 'Manter boleto',
  });

/** Lets the customer say whether the slip is theirs. This can be changed until it has been paid. */
export function RecognizedButtonsComponent({ slip }: { slip: Slip }) {
  const { said } = slip;
  const [receipt, setReceipt] = useState<string>();

  async function say(word: Recognition) {
    // Only a refusal asks for confirmation first. If the customer keeps the slip, nothing is sent
    // and an earlier receipt stays.
    if (word === REFUSED && !(await isSure(slip.beneficiaryName))) return;
    const answer = await run(() =>
      acceptRefuse({
        numeroUnicoServicoEletronico: slip.idServiceNumber,
        siglaSistemaOrigem: slip.originSystem,
        indicadorAceiteObrigacao: word,
      }),
    );
    // `answer` can be undefined. The receipt is then cleared and no message of success appears.
    setReceipt(answer?.comprovante);
    if (answer) showToast({ message: word === ACCEPTED ? 'Boleto reconhecido' : 'Boleto recusado' });
  }

  // A refused slip counts as open even if `canBePaid` says no, so the customer can still take the
  // refusal back. If `said` is undefined, an open slip shows both lines; otherwise the choice
  // already made is left out.
  const isOpen = canBePaid(slip.nameState) || said === REFUSED;
  const question = KovUser.isPJ() ? 'Este boleto é da empresa?' : 'Este boleto é seu?';
  const titles = { [ACCEPTED]: 'Você reconheceu este boleto', [REFUSED]: 'Você recusou este boleto', [UNANSWERED]: question };
  // Without a known answer the title stays neutral, since asking whose slip it is would suggest
  // that nobody has answered yet.
  const title = said ? titles[said] : 'Reconhecer ou recusar';
  return (
    <CardRows title={title}>
      {isOpen && said !== ACCEPTED && (
        <NavigationLine
          chevron={false}
          label="Reconhecer"
          prefixIconProps={{ name: 'ui-like' }}
          onPress={() => void say(ACCEPTED)}
        />
      )}
      {isOpen && said !== REFUSED && (
        <NavigationLine
          chevron={false}
          label="Recusar"
          prefixIconProps={{ name: 'ui-dislike' }}
          onPress={() => void say(REFUSED)}
        />
      )}
      {receipt ? (
        <NavigationLine
          chevron={false}
          label="Compartilhar comprovante"
          prefixIconProps={{ name: 'ui-share' }}
          onPress={() => void run(() => sharePDF('Comprovante DDA.pdf', receipt))}
        />
      ) : null}
    </CardRows>
  );
}
