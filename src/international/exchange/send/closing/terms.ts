import { Money } from '@/core/text';
import { readComplement } from '../../complement';
import { toReais } from '../../conversion';
import type { SendDraft } from '../flow';
import type { SaleTerms } from '../operations';

/** What the customer has read next to the amount: the exchange rate, and how much of the amount is tax. */
function quotedIn({ currency, dossier, quote }: SendDraft): Partial<SaleTerms> {
  if (!quote) return {};
  const foreign = Money.of(dossier.valorOperacaoMoedaEstrangeira ?? 0, currency?.siglaMoeda ?? '').cents;
  const beforeTax = toReais(foreign, { ...quote, tax: 0 });
  return {
    valorTaxaCambio: quote.rate,
    valorMoedaNacional: Money.reais(beforeTax),
    percentualIof: quote.tax,
    valorIof: Money.reais(Money.minus(Money.cents(dossier.valorOperacao ?? 0), beforeTax)),
  };
}

/** The terms to sign: the bank's own figures, and where it sends none, those of the order that it has saved. */
export function termsOf(draft: SendDraft, sent: Partial<SaleTerms>): SaleTerms {
  const { currency, dossier } = draft;
  const { nmBnfc = '', nmTxFatoOprlCmb } = readComplement(dossier.textoComplemento);
  const valorTarifa = sent.valorTarifa ?? currency?.valorTarifa;
  return {
    ...quotedIn(draft),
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
