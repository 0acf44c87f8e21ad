import { KovError } from '@/core/errors';
import { gateway, withMembers } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential/operations';

interface CardCodeQuery {
  textoQRCode: string;
  codigoCliente: number;
  contaCartao: number;
  sequencialTitularidade: 1;
  codigoModalidadeCartao: number;
  numeroPlastico: string;
  numeroPlasticoFisico: number;
}

/** The payment that a terminal's code stands for. */
export interface PaymentData {
  identificadorTransacao: string;
  nomeEstabelecimento: string;
  /** In reais. */
  valor: number;
  quantidadeParcelas?: number;
}

const NOT_READ = 'Não foi possível ler este QR Code.';
/** The bank may have other names for this. The customer signs it, so the words fit nothing else. */
const paymentIn = withMembers({
  identificadorTransacao: /^(identificador|id|numero|codigo)(transacao|pagamento)$/i,
  nomeEstabelecimento: /^nome.*(estabelecimento|loja|lojista|comerc|fantasia|recebedor)/i,
  valor: /^valor(total|transacao|pagamento|compra)$/i,
  quantidadeParcelas: /^(quantidade|numero)parcelas?$/i,
});
export const consultQrCode = gateway('vip').post<CardCodeQuery, PaymentData, PaymentData>('v1/cartao/qrcode/consulta', {
  empty: NOT_READ,
  read(answer) {
    const payment: PaymentData = paymentIn(answer);
    if (payment.identificadorTransacao === undefined || payment.valor === undefined) throw new KovError(NOT_READ);
    return payment;
  },
});

export const payQrCode = gateway('vip').post<
  { identificadorTransacao: string; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  { codigoAutorizacao: string }
>('v1/cartao/qrcode/pagamento', { changes: true });
