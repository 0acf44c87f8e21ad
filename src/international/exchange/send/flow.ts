import { defineFlow } from '@/journeys/flow/flow';
import { CODIGO_ESTADOS_UNIDOS } from '../codes';
import type { Currency } from '../operations';
import type { ExchangeDossier } from './dossier';
import type { Beneficiary, Nature, OwnNature, Term } from './operations';

export interface SendDraft {
  /** The money goes to an account of the customer's own. */
  isOwn?: boolean;
  currency?: Currency;
  nature?: Nature | OwnNature;
  /** The customer has fixed what leaves the account, not what arrives. */
  showDebitarExatamente?: boolean;
  dossier: Partial<ExchangeDossier>;
  /** Who got money for the same reason before. */
  beneficiariosAnteriores?: Beneficiary[];
  /** One of them gets it again, or the beneficiary of a repeated remittance does: there is nothing to type. */
  isKnownBeneficiary?: boolean;
  /** Of the four kinds of bank in the United States. */
  codigoControleBancoEstadoUnidos?: number;
  /** What has to be accepted. */
  listaDoTermo?: Term[];
  needsDocuments?: boolean;
}

/** The beneficiary of a past remittance gets money again. */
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
