import { defineFlow } from '@/journeys/flow/flow';
import { CODIGO_ESTADOS_UNIDOS } from '../codes';
import type { Quote } from '../conversion';
import type { Currency } from '../operations';
import type { ExchangeDossier } from './dossier';
import type { Beneficiary, Nature, OwnNature, Term } from './operations';

export interface SendDraft {
  /** The money goes to one of the customer's own accounts. */
  isOwn?: boolean;
  currency?: Currency;
  nature?: Nature | OwnNature;
  /** The customer has entered the amount to debit, not the one to receive. */
  showDebitarExatamente?: boolean;
  /** The exchange rate and tax that the customer has read next to the amount. */
  quote?: Quote;
  dossier: Partial<ExchangeDossier>;
  /** Beneficiaries of earlier transfers with the same purpose. */
  beneficiariosAnteriores?: Beneficiary[];
  /** The beneficiary is known from an earlier transfer, so nothing has to be typed. */
  isKnownBeneficiary?: boolean;
  /** One of the four types of bank in the United States. */
  codigoControleBancoEstadoUnidos?: number;
  /** The terms to accept. */
  listaDoTermo?: Term[];
  needsDocuments?: boolean;
}

/** Whether this transfer repeats an earlier one. */
export const repeatsAnother = ({ dossier }: SendDraft) => Boolean(dossier.numeroIdentificadorDossieOrigem);
const isNew = ({ isKnownBeneficiary }: SendDraft) => !isKnownBeneficiary;
const hasFormer = ({ beneficiariosAnteriores = [] }: SendDraft) => beneficiariosAnteriores.length > 0;

export const sendFlow = defineFlow<SendDraft>({
  steps: [
    { name: 'NovaRemessa', applies: (draft) => !repeatsAnother(draft) },
    { name: 'ValorRemessaScreen' },
    { name: 'BeneficiariosAnterioresScreen', applies: (draft) => !draft.isOwn && isNew(draft) && hasFormer(draft) },
    {
      name: 'BeneficiariosAnterioresMinhaContaScreen',
      applies: (draft) => Boolean(draft.isOwn) && isNew(draft) && hasFormer(draft),
    },
    { name: 'PaisSelecao', applies: (draft) => !draft.isOwn && isNew(draft) },
    { name: 'PaisSelecaoMinhaConta', applies: (draft) => Boolean(draft.isOwn) && isNew(draft) },
    { name: 'PagadorRecebedorScreen', applies: isNew },
    {
      name: 'NovoBeneficiarioBancoEstadosUnidosScreen',
      applies: (draft) => isNew(draft) && draft.dossier.codigoPaisDestino === CODIGO_ESTADOS_UNIDOS,
    },
    { name: 'NovoBeneficiarioBancoScreen', applies: isNew },
    { name: 'AceiteCliente', applies: ({ listaDoTermo }) => listaDoTermo !== undefined },
    { name: 'DocumentoDossie', applies: ({ needsDocuments }) => Boolean(needsDocuments) },
    { name: 'ConfirmarRemessa' },
  ],
});
