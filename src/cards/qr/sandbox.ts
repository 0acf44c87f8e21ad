import { ANY, answer, type Bank, type Card, checkCredit, drawQrCode, type FeatureSandbox, reais, refuse } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { cardOfAccount } from '../store/sandbox';
import { consultQrCode, payQrCode } from './operations';

/** A terminal's code: shop, cents and instalments. */
export const TERMINAL_CODE = 'TERNIO|Livraria Entrelinhas|12990|2';

interface Sale {
  card: Card;
  description: string;
  amount: number;
  instalments: number;
  isPaid?: boolean;
}

const salesOf = (bank: Bank) => bank.records<Sale[]>('sales by card code', () => []);

export const answers = [
  answer(
    consultQrCode,
    ({ customer, user, bank, body }) => {
      const [, description, amount, instalments] = /^TERNIO\|(.+)\|(\d+)\|([1-9]\d?)$/.exec(body.textoQRCode) ?? [];
      if (!description) throw refuse(422, 'Este QR Code não é de uma máquina Ternio');
      if (body.codigoCliente !== Number(user.mci)) throw refuse(422, 'Este cartão é de outra pessoa');
      const card = cardOfAccount(customer, body.contaCartao);
      checkCredit(card, Number(amount), bank.clock.now());
      const sale = { card, description, amount: Number(amount), instalments: Number(instalments) };
      return {
        identificadorTransacao: String(salesOf(bank).push(sale)),
        nomeEstabelecimento: description,
        valor: reais(sale.amount),
        quantidadeParcelas: sale.instalments,
      };
    },
    {
      fields: {
        codigoCliente: ANY,
        sequencialTitularidade: 1,
        codigoModalidadeCartao: ANY,
        numeroPlastico: ANY,
        numeroPlasticoFisico: ANY,
      },
    },
  ),
  answer(payQrCode, ({ customer, user, bank, body }) => {
    checkCardPassword(user, body.entradaValidacaoSenha6);
    const sale = salesOf(bank)[Number(body.identificadorTransacao) - 1];
    if (!sale || !customer.cards.includes(sale.card) || sale.isPaid) throw refuse(422, 'Este QR Code não vale mais');
    const { card, description, amount, instalments } = sale;
    const { id } = bank.charge({ card, description, amount, instalments });
    sale.isPaid = true;
    return { codigoAutorizacao: String(id).padStart(6, '0') };
  }),
];

export const files: FeatureSandbox['files'] = { 'maquininha.png': () => drawQrCode(TERMINAL_CODE) };
