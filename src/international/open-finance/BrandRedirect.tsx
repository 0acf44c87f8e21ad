/*
 * Sends the customer to the chosen institution with the number of the request, and moves on to the
 * status screen once they have left. Going back leads home, because the request already exists at
 * this point.
 */
import { Money } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { useBack } from '@/journeys/flow/useBack';
import { RedirectNotice } from '@/payments';
import { draftOf, type TransferParams, transferFlow } from './flow';

/** The bank has received the request. Now the customer authorises it at the institution that has the money. */
export default function BrandRedirect(props: FlowProps<TransferParams>) {
  const { draft, finish } = useFlow(transferFlow, props, draftOf);
  const { brand, amount = 0, request } = draft;
  useBack(goHome);
  // Stands after the hooks, which React needs in the same order on each render.
  if (!brand || !request) return null;
  return (
    <RedirectNotice
      title="Complete a transferência na instituição de débito escolhida."
      brand={brand}
      payment={{ numeroSolicitacaoPagamento: request, valorPagamento: Money.reais(amount), codigoOperacao: 'ITP-P2P' }}
      onLeft={() => finish('TransferPixOpbStatus', {}, { numeroSolicitacaoPagamento: request })}
      onClose={goHome}
    />
  );
}
