import { track } from '@/core/analytics';
import { KovRNRenderer } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { type AccountOffers, findOffers, type Offer } from './operations';

/** What the bank offers to the account in use. */
const offers = scopedStore<{ list: Offer[] }>('customer', () => ({ list: [] }));

/** For screens, which may open before the offers arrive. */
export const useOffer = (code: keyof typeof ContextOffering.serviceCodes): Offer | undefined =>
  offers(({ list }) => list.find(({ codigo }) => codigo === code));

export const ContextOffering = {
  serviceCodes: {
    PIX: 'PIX',
    SALDO_POSITIVO: 'SALDO_POSITIVO',
    PAGAMENTO: 'PAGAMENTO',
    TRANSFERENCIA: 'TRANSFERENCIA',
    EXTRATO_CARTAO: 'EXTRATO_CARTAO',
  },

  getByCode: (code: string): Offer | undefined => offers.getState().list.find(({ codigo }) => codigo === code),

  /** Reports the click, and opens the offer unless `openIt` is false. */
  onContextOfferingClick(offer?: Offer | null, openIt = true): void {
    if (!offer) return;
    track({ category: 'OfertaContexto', action: 'Clique', name: offer.codigo });
    if (openIt && offer.uriActionOffer) KovRNRenderer.execute(offer.uriActionOffer, undefined);
  },

  /** If this fails there are simply no offers, and the customer isn't told. */
  async loadAccountContextOfferings(
    callback: (offers: { notificacoes: object[]; dadosBCommerce?: object }) => void,
  ): Promise<void> {
    const account = KovUser.account?.idAccount;
    const found: AccountOffers | undefined = await findOffers().catch(() => undefined);
    // Without an answer the known offers stay. Those of another account, chosen in the meantime, aren't touched.
    if (!found || KovUser.account?.idAccount !== account) return callback({ notificacoes: [] });
    offers.setState({ list: found.ofertas ?? [] });
    callback({ notificacoes: found.notificacoes ?? [], dadosBCommerce: found.dadosBCommerce });
  },
};
