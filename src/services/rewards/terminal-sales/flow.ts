import type { Delivery } from '@/journeys/address/delivery';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import type { Agreement } from './operations';

export interface TerminalDraft {
  valueGetMachine?: 'buy' | 'rent';
  /** The business's sales volume, on which the rent depends. */
  rentLinkProps?: { codigoFaixaVendas: string };
  contact?: { email: string; days: string[]; hours: string; firstDay: string };
  listaTermo?: Agreement[];
  addresses?: Delivery[];
  selectedAddress?: Delivery;
  /** The terminal to buy, or the offer to rent one. */
  product?: { code: number; name: string; price: Movement['amount'] };
}

/** A purchase is paid at once, the rent every month from the next one on. */
export const purchaseOf = ({ valueGetMachine, product }: TerminalDraft): Movement => ({
  does: 'order',
  amount: product?.price,
  payee: product?.name,
  source: valueGetMachine === 'buy' ? CURRENT_ACCOUNT : undefined,
});

/** Customers either rent or buy, so they only see one of the two screens with models. */
export const STEPS = 5;

export const terminalFlow = defineFlow<TerminalDraft>({
  steps: [
    { name: 'ChooseDeal' },
    { name: 'ChooseContact' },
    { name: 'ChooseAddress' },
    { name: 'SelectOptionForRent', applies: ({ valueGetMachine }) => valueGetMachine === 'rent' },
    { name: 'SelectOptionForPurchase', applies: ({ valueGetMachine }) => valueGetMachine === 'buy' },
    { name: 'ConfirmTerminal' },
  ],
});
