/*
 * Answers the cheque requests in the sandbox from the cheques that the sandbox bank keeps for each
 * customer. The list answer translates the kept cheques into the service's field names, while
 * drawSide reads them directly and draws a picture on demand.
 */
import { flag } from '@/core/text';
import {
  ANY,
  answer,
  type CustomerVisit,
  chequesOf,
  drawPng,
  type KeptCheque,
  type MenuEntry,
  reais,
  refuse,
  wireDay,
  writeMoney,
} from '@/sandbox';
import { type Cheque, consultChequeImage, consultReceivedImage, listCheques } from './operations';

export const menu: MenuEntry[] = [
  { group: 'Empréstimos', place: 80, text: 'Cheques em custódia', screen: 'CustodyCheques', kinds: ['PJ'] },
];

/**
 * Kept cheques count in cents and the service in reais, so 428_000 goes out as 4280. The rejection
 * text yields both the mark and the reason.
 */
const recordOf = ({ protocol, number, from, amount, date, rejection }: KeptCheque): Cheque => ({
  numeroProtocolo: protocol,
  numeroCheque: String(number),
  nomeEmitente: from,
  valorCheque: reais(amount),
  dataApresentacao: wireDay(date),
  indicadorChequeRejeitado: flag(rejection !== undefined),
  textoMotivoRejeicao: rejection,
});

async function drawSide(visit: CustomerVisit<unknown>, protocol: number, { isFront, ofRejected }: Record<string, boolean>) {
  // The cheque must belong to the service that was asked: a rejected one is not found by the
  // cheque service, nor an accepted one by the archive.
  const cheque = chequesOf(visit.customer).find((each) => each.protocol === protocol && Boolean(each.rejection) === ofRejected);
  if (!cheque) throw refuse(404, 'Imagem não encontrada');
  const side = isFront
    ? { amount: writeMoney(cheque.amount), blocks: [{ text: cheque.from }] }
    : { blocks: [{ text: `Endossado por ${visit.asker.name}` }] };
  return { imagemBase64: await drawPng({ title: `Cheque ${cheque.number}`, ...side, issuedAt: visit.bank.clock.now() }) };
}

export const answers = [
  answer(listCheques, (visit) => ({ listaCheque: chequesOf(visit.customer).map(recordOf) })),
  answer(
    consultChequeImage,
    (visit) => drawSide(visit, visit.body.numeroProtocolo, { isFront: visit.body.lado === 'F', ofRejected: false }),
    { fields: { numeroProtocolo: ANY, codigoSequencia: '00', lado: ANY } },
  ),
  answer(consultReceivedImage, (visit) => {
    const { listaAreaControle, listaAreaRequisicao: asked } = visit.body;
    // The archive answers only requests for interface 1; the check comes before the lookup.
    if (listaAreaControle?.codigoInterface !== 1) throw refuse(400, 'Interface inválida');
    return drawSide(visit, asked.numeroProtocoloImagem, { isFront: asked.codigoTipoImagem === 1, ofRejected: true });
  }),
];
