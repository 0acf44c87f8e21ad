/*
 * Confirms a new request, shows its QR code and advises the young customer on how to reach the
 * adult. What it shows about the charge comes from the route's parameters, in the form in which
 * requestMoney returned them. Only the adult's push notifications are looked up here. That answer
 * goes from useResponsibleHasPush to adviceOf as one of three states, so the advice doesn't claim
 * more than is known.
 */
import { useEffect, useState } from 'react';
import { inPilot } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { goHome } from '@/journeys/flow/goHome';
import { Details, fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { ChargeDates, QrCodeCard } from '../../charges';
import { listaAgenciaContaPushCadastrado } from '../operations';
import type { CreatedRequest } from './request';
import { fileNameOf, shareRequest } from './shareRequest';

/** The request has been created. Now the adult has to be told. */
export default function PixRequestMoneyDependentQRCode({ route: { params: request } }: ScreenProps<CreatedRequest>) {
  const { serviceResponse, description, responsibleName, amount } = request;
  const responsibleHasPush = useResponsibleHasPush(request.codigoClienteVinculoDevedor);
  // The QR code card gets null for sharing, since the main button already shares the request. The
  // end is one day after the creation, in line with the expiry that requestMoney gives the charge.
  return (
    <ResultScreen
      title="Pedido feito"
      amount={writeMoney(amount)}
      text={adviceOf(responsibleName.split(' ')[0], responsibleHasPush)}
      next={{ label: 'COMPARTILHAR QR CODE', onPress: () => void shareRequest(request) }}
      other={{ label: 'IR PARA A TELA INÍCIO' }}
      onClose={goHome}
    >
      <QrCodeCard code={serviceResponse} fileName={fileNameOf(request)} onShare={null} />
      <Details details={[{ label: 'Pedido a', value: responsibleName }, ...fact('Para comprar', description)]} />
      <ChargeDates createdOn={bankDay()} end={bankDay(1)} />
    </ResultScreen>
  );
}

function adviceOf(name: string, hasPush?: boolean) {
  // Has to come before the check below: undefined is falsy too, and the customer would be told
  // that the adult gets no notifications although nobody knows.
  if (hasPush === undefined) return `Compartilhe o pedido com ${name}.`;
  return hasPush
    ? `${name} vai receber um aviso no celular. Você também pode compartilhar o pedido.`
    : `${name} não recebe avisos do Kov no celular. Compartilhe o pedido para avisar.`;
}

/** Undefined outside of the pilot or if the bank doesn't answer. */
function useResponsibleHasPush(codigoClienteVinculoDevedor: number) {
  const [hasPush, setHasPush] = useState<boolean>();
  useEffect(() => {
    if (!inPilot('PIX_ALERTA_JOVEM_PUSH_RESPONSAVEL')) return;
    // Under the loader, so that the advice doesn't change while the customer is reading it.
    void run(async () => {
      const { quantidadeOcorrencia } = await listaAgenciaContaPushCadastrado({ codigoClienteVinculoDevedor });
      // A count of 0 becomes false, 1 or more becomes true. A failed call throws before this line,
      // so the state stays undefined and the neutral advice remains.
      setHasPush(quantidadeOcorrencia > 0);
    });
  }, [codigoClienteVinculoDevedor]);
  return hasPush;
}
