import { CANAL } from '../codes';
import { withComplement } from '../complement';
import { validarRequest } from '../operations';
import { SALE_ABROAD } from './dossier';
import { repeatsAnother, type SendDraft } from './flow';
import { buscaBeneficiariosRequest, type Nature, type OwnNature } from './operations';
import { findOwnNature } from './quote';

/** Hundredths become the numbers that the exchange system takes. */
const decimal = (hundredths: number) => hundredths / 100;

/** With the amounts known, the exchange system says whether it does the operation, and who got money like this before. */
export async function prepareDossier(draft: SendDraft, { amount, foreign }: { amount: number; foreign: number }) {
  const codigoTipoMoedaOperacao = draft.currency?.codigoMoedaEstrangeira ?? 0;
  const own = draft.isOwn ? await findOwnNature(codigoTipoMoedaOperacao, decimal(foreign)) : undefined;
  const nature = own ?? (draft.nature as Nature);
  const { codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio, codigoTipoPagadorRecebedor } = nature;
  await validarRequest({ ...SALE_ABROAD, codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio });

  const kind = { codigoFatoOperacionalCambio, codigoTipoPagadorRecebedor, codigoTipoMoedaOperacao };
  const isKnownBeneficiary = repeatsAnother(draft);
  // Without former beneficiaries, or without an answer, the customer names a new one.
  const beneficiariosAnteriores = isKnownBeneficiary ? [] : await buscaBeneficiariosRequest(kind).catch(() => []);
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
      valorOperacao: decimal(amount),
      valorOperacaoMoedaEstrangeira: decimal(foreign),
      textoComplemento: withComplement(draft.dossier.textoComplemento, {
        nmTxFatoOprlCmb: nature.textoFatoOperacionalCambioReduzido,
        ...(own && beneficiaryOf(own)),
      }),
    },
  };
}

const beneficiaryOf = (own: OwnNature) => ({
  nmBnfc: own.nomeBeneficiarioFornecedor,
  txEndBnfc: own.textoEnderecoBeneficiario,
  txCidBnfc: own.textoCidadeBeneficiario,
});
