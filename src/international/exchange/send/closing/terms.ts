import { Money } from '@/core/text';
import { readComplement } from '../../complement';
import type { SendDraft } from '../flow';
import type { SaleTerms } from '../operations';

/** The terms to sign: the bank's own figures, and where it sends none, those of the order that it has saved. */
export function termsOf({ currency, dossier }: SendDraft, sent: Partial<SaleTerms>): SaleTerms {
  const { nmBnfc = '', nmTxFatoOprlCmb } = readComplement(dossier.textoComplemento);
  const valorTarifa = sent.valorTarifa ?? currency?.valorTarifa;
  return {
    siglaMoeda: currency?.siglaMoeda ?? '',
    valorOperacaoMoedaEstrangeira: dossier.valorOperacaoMoedaEstrangeira ?? 0,
    valorTotalDebito: Money.reais(Money.sum([Money.cents(dossier.valorOperacao as number), Money.cents(valorTarifa ?? 0)])),
    nomeBeneficiario: nmBnfc,
    numeroContaBeneficiario: dossier.numeroContaBeneficiario,
    textoFatoOperacionalCambioReduzido: nmTxFatoOprlCmb,
    valorTarifa,
    ...sent,
  };
}
