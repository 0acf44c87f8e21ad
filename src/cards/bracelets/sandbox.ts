/*
 * Simulates the bank's side of the bracelets. Each is stored as an extra plastic of its card,
 * while its model is kept apart in a map under the bracelet's number; the order writes both, and
 * the list joins them again.
 */
import { answer, type Customer, newPlastic, reais, refuse } from '@/sandbox';
import { ReferralOptions } from '../codes';
import { checkCardPassword } from '../credential/sandbox';
import { cardOfAccount, DONE, recordOf } from '../store/sandbox';
import { getBraceletOffer, getBraceletsRequest, getCardImage, requestBracelet } from './operations';

const PRICE = 4990;
/**
 * A model's position is its image code: "Grafite" is 2 in the offer, the order and the picture
 * request, so reordering the list changes which picture a code gets.
 */
const models = [
  { name: 'Azul-petróleo', colour: '#0E6B78' },
  { name: 'Amarela', colour: '#FFB938' },
  { name: 'Grafite', colour: '#10282F' },
];

/** The chosen model by the bracelet's number. */
const chosenBy = (customer: Customer) => customer.records('bracelet models', () => new Map<string, number>());

/**
 * Draws a ring in the model's colour and, over its lower part, a filled plate with a white edge.
 */
async function drawBracelet(colour: string) {
  // Imported here, so that the canvas library loads only when a picture is drawn.
  const { createCanvas } = await import('@napi-rs/canvas');
  const canvas = createCanvas(480, 480);
  const pen = Object.assign(canvas.getContext('2d'), { strokeStyle: colour, fillStyle: colour, lineWidth: 54 });
  pen.ellipse(240, 216, 186, 114, 0, 0, 2 * Math.PI);
  pen.stroke();
  // A new path is begun, as the fill below would otherwise cover the inside of the ring too.
  Object.assign(pen, { strokeStyle: '#FFFFFF', lineWidth: 8 }).beginPath();
  pen.roundRect(156, 276, 168, 102, 36);
  pen.fill();
  pen.stroke();
  return canvas.toBuffer('image/png').toString('base64');
}

export const answers = [
  answer(getBraceletsRequest, ({ customer, bank, body }) => {
    const card = cardOfAccount(customer, body.numeroContaCartao);
    const bracelets = card.extras.filter(({ kind }) => kind === 'bracelet');
    // A bracelet without a recorded model gets code 0, the first in the list.
    return bracelets.map((plastic) => ({
      ...recordOf(card, bank.clock.now(), plastic),
      indicadorHabilitacaoExterior: plastic.worksAbroad ? ReferralOptions.ADEPT : ReferralOptions.FALSE,
      codigoImagemCartao: chosenBy(customer).get(plastic.number) ?? 0,
    }));
  }),
  answer(getCardImage, async ({ body }) => {
    const model = models[Number(body.imageCode)];
    if (!model) throw refuse(404, 'Imagem não encontrada');
    return { imagemBase64: await drawBracelet(model.colour) };
  }),
  answer(getBraceletOffer, () => ({
    valorPulseira: reais(PRICE),
    textoEnderecoEntrega: 'No seu endereço principal',
    listaModelo: models.map(({ name }, codigoImagemCartao) => ({ codigoImagemCartao, nomeModelo: name })),
  })),
  answer(requestBracelet, ({ customer, user, bank, body }) => {
    // Stands before the charge and the new bracelet, so that a refusal here leaves neither behind.
    checkCardPassword(user, body.entradaValidacaoSenha6);
    const card = cardOfAccount(customer, body.numeroContaCartao);
    bank.charge({ card, amount: PRICE, description: 'Pulseira Kovara', reference: card.id });
    // New bracelets start blocked, as the order's confirmation text says.
    const bracelet = { ...newPlastic('bracelet'), isBlocked: true };
    card.extras.push(bracelet);
    chosenBy(customer).set(bracelet.number, body.codigoImagemCartao);
    return DONE.centralCartoesV2;
  }),
];
