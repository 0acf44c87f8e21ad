import { scopedStore } from '@/core/state';
import { speakEnglish } from '@/design-system/translations/language';
import { completeRotulos, DEFAULT_LANGUAGE, languageOf, type Rotulos } from '../labels/own';

/** The account that the customer works with. */
export interface Conta {
  /** "MII" is Miami, "NYK" New York. */
  siglaAgencia: string;
  numeroConta: string;
  nomeAgencia: string;
  /** Chooses the flag. */
  siglaPais: string;
  /** "USD" */
  moeda: string;
  saldoDisponivel: number;
  /** The branch's own date, in milliseconds: it may be a day behind. */
  dataAtualAgencia: number;
}

interface State {
  /** "pt-BR" */
  idiomaSelecionado: string;
  rotulos: Rotulos;
  contaSelecionada?: Conta;
  idCliente: string;
  /** "S": this phone may move money. */
  autorizado?: string;
  /** What the screens stand on is there. */
  isStarted: boolean;
}

/** What all screens of the accounts abroad share. It goes with the login. */
export const abroad = scopedStore(
  'session',
  (): State => ({
    idiomaSelecionado: DEFAULT_LANGUAGE,
    rotulos: completeRotulos(DEFAULT_LANGUAGE),
    idCliente: '',
    isStarted: false,
  }),
);

// The components' own words follow. At a logout the language returns to the first one, and so do they.
abroad.subscribe(({ idiomaSelecionado }) => speakEnglish(languageOf(idiomaSelecionado) !== 'pt'));

/** The texts of the screens, by their keys: `useRotulos().transferencias`. They change with the language at once. */
export const useRotulos = () => abroad(({ rotulos }) => rotulos);
/** The same where nothing is drawn, such as in an alert. */
export const rotulosNow = () => abroad.getState().rotulos;

// The frame shows no screen of a logged-in customer before an account is selected.
export const useConta = () => abroad(({ contaSelecionada }) => contaSelecionada as Conta);

/** By which the services of the cards know the customer. */
export const useIdCliente = () => abroad(({ idCliente }) => idCliente);
