import { type Cents, Money } from '@/core/text';
import { CANAL, GRUPO_OPERACIONAL } from '../codes';
import { readComplement, withComplement } from '../complement';
import { validarRequest } from '../operations';
import { SALE_ABROAD } from './dossier';
import { repeatsAnother, type SendDraft } from './flow';
import { buscaBeneficiariosRequest, type Nature, type OwnNature } from './operations';
import { findOwnNature } from './quote';

/** Checks with the exchange system if the transfer is possible, and loads beneficiaries of similar earlier transfers. */
export async function prepareDossier(draft: SendDraft, { amount, foreign }: { amount: Cents; foreign: Cents<string> }) {
  const codigoTipoMoedaOperacao = draft.currency?.codigoMoedaEstrangeira ?? 0;
  const own = draft.isOwn ? await findOwnNature(codigoTipoMoedaOperacao, Money.foreign(foreign)) : undefined;
  const nature = own ?? (draft.nature as Nature);
  const { codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio = GRUPO_OPERACIONAL, codigoTipoPagadorRecebedor } = nature;
  await validarRequest({ ...SALE_ABROAD, codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio });

  const kind = { codigoFatoOperacionalCambio, codigoTipoPagadorRecebedor, codigoTipoMoedaOperacao };
  const { numeroContaBeneficiario: account, codigoPaisDestino: country, textoComplemento } = draft.dossier;
  // The bank may not have told who received the repeated transfer. Then the customer chooses or enters it.
  const isKnownBeneficiary = repeatsAnother(draft) && Boolean(account && country && readComplement(textoComplemento).nmBnfc);
  // The kind of beneficiary may still be unknown for the customer's own accounts. The exchange system takes 0 for unknown codes.
  const asked = { ...kind, codigoTipoPagadorRecebedor: codigoTipoPagadorRecebedor ?? 0 };
  // If there are none or they can't be loaded, the customer enters a new beneficiary.
  const beneficiariosAnteriores = isKnownBeneficiary ? [] : await buscaBeneficiariosRequest(asked).catch(() => []);
  return {
    nature,
    isKnownBeneficiary,
    beneficiariosAnteriores,
    dossier: {
      codigoInterfaceCanal: CANAL,
      ...draft.dossier,
      ...SALE_ABROAD,
      ...kind,
      codigoGrupoOperacionalCambio,
      valorOperacao: Money.reais(amount),
      valorOperacaoMoedaEstrangeira: Money.foreign(foreign),
      textoComplemento: withComplement(textoComplemento, {
        nmTxFatoOprlCmb: nature.textoFatoOperacionalCambioReduzido,
        ...(own && beneficiaryOf(own)),
      }),
    },
  };
}

/** What the bank knows about the holder of the customer's own accounts. */
export const beneficiaryOf = (own: Partial<OwnNature> = {}) => ({
  nmBnfc: own.nomeBeneficiarioFornecedor,
  txEndBnfc: own.textoEnderecoBeneficiario,
  txCidBnfc: own.textoCidadeBeneficiario,
});
