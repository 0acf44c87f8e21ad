import { scopedStore } from '@/core/state';
import type { ForeignAmount } from '@/core/text';
import { completeRotulos, DEFAULT_LANGUAGE, type Rotulos } from '../labels/own';

/** The account that the customer has selected. */
export interface Conta {
  /** "MII" for Miami, "NYK" for New York. */
  siglaAgencia: string;
  numeroConta: string;
  nomeAgencia: string;
  /** The country's code, for the flag. */
  siglaPais: string;
  /** "USD" */
  moeda: string;
  saldoDisponivel: ForeignAmount;
  /** The date at the branch, in milliseconds. It can be a day behind. */
  dataAtualAgencia: number;
}

interface State {
  /** "pt-BR" */
  idiomaSelecionado: string;
  rotulos: Rotulos;
  contaSelecionada?: Conta;
  idCliente: string;
  /** "S" if this phone is authorised for transactions. */
  autorizado?: string;
  /** Everything that the screens need has loaded. */
  isStarted: boolean;
}

/** The state shared by all screens for accounts abroad. It is deleted at logout. */
export const abroad = scopedStore(
  'session',
  (): State => ({
    idiomaSelecionado: DEFAULT_LANGUAGE,
    rotulos: completeRotulos(DEFAULT_LANGUAGE),
    idCliente: '',
    isStarted: false,
  }),
);

/** The texts by their keys, for example `useRotulos().transferencias`. They change as soon as the language does. */
export const useRotulos = () => abroad(({ rotulos }) => rotulos);
/** The texts for use outside of components, for example in alerts. */
export const rotulosNow = () => abroad.getState().rotulos;

// For customers who are logged in, the screens only appear once an account is selected.
export const useConta = () => abroad(({ contaSelecionada }) => contaSelecionada as Conta);
export const contaNow = () => abroad.getState().contaSelecionada as Conta;

/** Identifies the customer in the card services. */
export const useIdCliente = () => abroad(({ idCliente }) => idCliente);
