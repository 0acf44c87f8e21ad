import { type Effect, gateway, having, telling } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential/operations';
import type { Offer } from '../request/operations';

const mbp = gateway('mbp');

interface Upgrade {
  /** The card that can replace the current one. */
  oferta?: Offer;
  /** The address that the account's cards have been sent to so far. */
  numeroSequencialEndereco: number;
}

export const getUpgrade = mbp.get<{ numeroContaCartao: number }, Upgrade>(
  'v1/conta-cartao/upgrade',
  telling('numeroSequencialEndereco', 'A troca de cartão está indisponível no momento.'),
);

/** Repeats the whole offer, because a card also has a sub-modality. */
export const requestUpgrade = mbp.post<
  Offer & {
    numeroContaCartao: number;
    numeroSequencialEndereco?: number;
    entradaValidacaoSenha6: EntradaValidacaoSenha6;
  },
  Effect
>('v1/conta-cartao/upgrade/solicitar', { changes: true, ...having('indicadorEfetivacaoTransacao') });
