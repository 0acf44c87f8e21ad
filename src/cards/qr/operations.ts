import { gateway, having } from '@/core/request';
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

/** The payment that a terminal's code stands for. The order repeats it with everything that the bank has answered. */
export interface PaymentData {
  identificadorTransacao: string;
  nomeEstabelecimento: string;
  /** In reais. */
  valor: number;
  quantidadeParcelas: number;
}

export const consultQrCode = gateway('vip').post<CardCodeQuery, PaymentData>('v1/cartao/qrcode/consulta', {
  empty: 'Não foi possível ler este QR Code.',
});

export const payQrCode = gateway('vip').post<
  PaymentData & { entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  { codigoAutorizacao: string }
>('v1/cartao/qrcode/pagamento', { changes: true, ...having('codigoAutorizacao') });
