/*
 * Follows a transfer by its request number until it is paid or has failed, and offers what fits
 * its state: a receipt, another try, or a way back to the institution. The bank's answer provides
 * most of what is shown and also rebuilds the draft, so the flow can be resumed from here even if
 * the customer arrived from outside it.
 */
import { useEffect } from 'react';
import { KovNavigation, routeTo } from '@/core/navigation';
import { onlyCurrent, useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import type { FlowProps } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { useBack } from '@/journeys/flow/useBack';
import { fact } from '@/journeys/pages/fact';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { type Brand, hasFailed, isPaid, PAID_ELSEWHERE_PERIOD, RedirectPage, receiptOfCheckout } from '@/payments';
import { HEADING } from './BrandSelection';
import { routeOf, type TransferDraft, transferFlow } from './flow';
import { itpService, type TransferRequest } from './operations';

/** Shown if the bank sends no title for the state. */
const TITLES = {
  done: 'Transferência autorizada',
  failed: 'A transferência não foi feita',
  waiting: 'Aguardando a outra instituição',
};

/**
 * These states are final: they stop the repeated questions, and an answer in one of them may be
 * shown even if it isn't current.
 */
const hasEnded = (transfer: TransferRequest) => isPaid(transfer) || hasFailed(transfer);

/**
 * The progress of a transfer, found by the number of its request. Also used when the customer returns from the other institution.
 */
export default function TransferPixOpbStatus({ navigation, route }: FlowProps<{ numeroSolicitacaoPagamento?: number }>) {
  // A number that arrives as text, such as '123', becomes 123. A missing or unreadable one becomes
  // 0, which stands for no number below.
  const number = Number(route.params.numeroSolicitacaoPagamento) || 0;
  useBack(goHome);
  useEffect(() => {
    // Without a number there is nothing to follow, so the customer starts again at the choice of
    // institution.
    if (!number) KovNavigation.reset(0, [routeTo('BrandSelection')], navigation);
  }, [number, navigation]);
  const latest = useAnswer(itpService.getPaymentData, number > 0 ? { numeroSolicitacaoPagamento: number } : null, {
    // Gives the period between questions while the state is open or not known yet, and false once
    // it is final.
    every: (known) => !(known && hasEnded(known)) && PAID_ELSEWHERE_PERIOD,
  });
  // Without a line, nobody may read that it isn't authorised yet: the customer may have done that since the bank said so.
  const query = latest.data && hasEnded(latest.data) ? latest : onlyCurrent(latest);
  const transfer = query.data;
  const isDone = transfer && isPaid(transfer);

  if (!transfer) return <LoadingScreen query={query} title={HEADING} showCloseButtonOnly onClose={goHome} />;
  // Only the recipient and the account come from the kept draft; the other values come from the
  // bank. Both are undefined if this route belongs to no flow.
  const { payee, account } = transferFlow.drafts.getState()[route.params?.flow ?? ''] ?? {};
  const amount = Money.cents(transfer.valorPagamento);
  // Paid is tested first, then failed. Any other state counts as waiting, including ones this code
  // doesn't know.
  const kind = isDone ? 'done' : hasFailed(transfer) ? 'failed' : 'waiting';
  const draft: TransferDraft = {
    payee,
    account,
    brand: transfer.marca,
    amount,
    message: transfer.textoInformativoPagamentoInstantaneo || undefined,
    request: number,
  };
  // Drops the request, so the new attempt gets its own number on the summary, while amount,
  // message and institution stay filled in.
  const redirectTryAgain = () => transferFlow.resume(routeOf('TransferPixOpbInfo'), { ...draft, request: undefined }, navigation);
  // A cancelled transfer leaves here with its own page and never reaches the titles and actions
  // below.
  if (transfer.codigoEstadoPagamento === 'CANCELADO') {
    return (
      <RedirectPage
        title="Pagamento Cancelado."
        picture={<BrandLogo brand={transfer.marca} />}
        next={{ label: 'Tentar de novo', onPress: redirectTryAgain }}
        onClose={goHome}
      />
    );
  }
  const ways = isDone
    ? { receipt: receiptOfCheckout(transfer, navigation) }
    : hasFailed(transfer)
      ? { next: { label: 'Tentar de novo', onPress: redirectTryAgain } }
      : {
          next: {
            label: 'Consultar transferência',
            // `throwOnError` makes a failed refetch reject, so that `run` gets to see the error.
            onPress: () => void run(() => query.refetch({ throwOnError: true })),
          },
          other: transfer.marca && {
            label: `Voltar para ${transfer.marca.nome}`,
            // Keeps the same request, so the customer authorises the existing transfer instead of
            // creating a second one. `BrandRedirect` needs both this number and the brand.
            onPress: () => transferFlow.resume(routeOf('BrandRedirect'), draft, navigation),
          },
        };
  return (
    <ResultScreen
      kind={kind}
      title={transfer.tituloEstadoPagamento || TITLES[kind]}
      amount={writeMoney(amount)}
      text={[transfer.subtituloEstadoPagamento, transfer.textoEstadoPagamento].filter(Boolean).join('. ') || undefined}
      details={[
        ...fact('De', transfer.marca?.nome),
        ...fact('Para', transfer.nomeRecebedor),
        ...fact('Data', transfer.dataPagamento),
      ]}
      onClose={goHome}
      {...ways}
    />
  );
}

const BrandLogo = ({ brand }: { brand?: Brand }) =>
  brand?.logoBase64 ? (
    <Image source={{ base64: brand.logoBase64 }} style={{ width: 56, height: 56 }} />
  ) : (
    <Icon name="bank-2" size="xxxlarge" />
  );
