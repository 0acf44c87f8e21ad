/*
 * Plays the bank's side of cheque custody for the sandbox. Sample cheques are made per customer
 * and kept as one array, which the list answer returns and the picture answers search. Accepted
 * cheques are also put on the bank's clock, which pays them into the account and takes them out of
 * that same array.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, type CustomerVisit, cents, drawPng, type MenuEntry, refuse, wireDay } from '@/sandbox';
import { flag, formatNumberToCurrency, readDay } from '../shared/format';
import { type Check, consultCheckImage, consultReceivedImage, isRejected, listChecks } from './operations';

export const menu: MenuEntry[] = [
  { group: 'Empréstimos', place: 80, text: 'Cheques em custódia', screen: 'CustodyChecks', kinds: ['PJ'] },
];

/**
 * Due dates count in days from the bank's present time. A rejection text is what makes a sample
 * rejected.
 */
const SAMPLES: [from: string, reais: number, inDays: number, rejection?: string][] = [
  ['Hotel Ipê Amarelo', 4_280, 12],
  ['Escola Pequeno Saber', 1_935.5, 27],
  ['Bufê Dona Zélia', 760, 5, 'Assinatura ilegível'],
];

/** Accepted cheques are cashed on their date, and then leave the list. */
function cashWhenDue({ bank, account }: CustomerVisit<unknown>, checks: Check[]) {
  // The filter makes a new array, so removing cheques from the original does not disturb this
  // loop.
  for (const check of checks.filter((each) => !isRejected(each))) {
    bank.clock.at(readDay(check.dataApresentacao), () => {
      bank.move({
        to: account,
        amount: cents(check.valorCheque),
        description: 'Cheque compensado',
        counterpart: check.nomeEmitente,
      });
      // The position is looked up at the time of cashing, because earlier removals shift the later
      // cheques. The array is changed in place, so it must be the very one that the customer's
      // records keep.
      checks.splice(checks.indexOf(check), 1);
    });
  }
  return checks;
}

const checksOf = (visit: CustomerVisit<unknown>) =>
  visit.customer.records('checks in custody', () => cashWhenDue(visit, samplesOf(visit)));

/**
 * Companies get the samples and other customers an empty list. The place makes the numbers
 * distinct: the third sample, at place 2, has protocol 5520103 and cheque number 850088.
 */
const samplesOf = ({ customer, bank }: CustomerVisit<unknown>) =>
  (customer.mode === 'PJ' ? SAMPLES : []).map(
    ([nomeEmitente, valorCheque, inDays, textoMotivoRejeicao], place): Check => ({
      numeroProtocolo: 5_520_101 + place,
      numeroCheque: String(850_014 + 37 * place),
      nomeEmitente,
      valorCheque,
      dataApresentacao: wireDay(shift(bank.clock.now(), inDays, 'd')),
      indicadorChequeRejeitado: flag(Boolean(textoMotivoRejeicao)),
      textoMotivoRejeicao,
    }),
  );

async function drawSide(visit: CustomerVisit<unknown>, protocol: number, { isFront, ofRejected }: Record<string, boolean>) {
  // The protocol alone is not enough: asking either service for a cheque that belongs to the other
  // ends in a 404, which holds findImage to the right choice.
  const check = checksOf(visit).find((each) => each.numeroProtocolo === protocol && isRejected(each) === ofRejected);
  if (!check) throw refuse(404, 'Imagem não encontrada');
  // The front carries the amount and the issuer, the back an endorsement in the name of whoever
  // asks.
  const side = isFront
    ? { amount: formatNumberToCurrency(check.valorCheque), blocks: [{ text: check.nomeEmitente }] }
    : { blocks: [{ text: `Endossado por ${visit.asker.name}` }] };
  return { imagemBase64: await drawPng({ title: `Cheque ${check.numeroCheque}`, ...side, issuedAt: visit.bank.clock.now() }) };
}

export const answers = [
  answer(listChecks, (visit) => ({ listaCheque: checksOf(visit) })),
  answer(
    consultCheckImage,
    (visit) => drawSide(visit, visit.body.numeroProtocolo, { isFront: visit.body.lado === 'F', ofRejected: false }),
    { fields: { numeroProtocolo: ANY, codigoSequencia: '00', lado: ANY } },
  ),
  answer(consultReceivedImage, (visit) => {
    const { listaAreaControle, listaAreaRequisicao: asked } = visit.body;
    // A request to the archive must name interface 1, or it is refused before any cheque is looked
    // up.
    if (listaAreaControle?.codigoInterface !== 1) throw refuse(400, 'Interface inválida');
    return drawSide(visit, asked.numeroProtocoloImagem, { isFront: asked.codigoTipoImagem === 1, ofRejected: true });
  }),
];
