/*
 * Turns the sale terms into labelled facts, and those into the text of a receipt. The confirmation
 * screen and the receipt share the same cost and destination lists, so a change to either list
 * shows up in both.
 */
import { inReais } from '@/core/text';
import { writePercent } from '@/journeys/amounts/writePercent';
import { type Detail, fact } from '@/journeys/pages/fact';
import { bankDay } from '@/journeys/source/bankDay';
import { inCurrency, writeRate } from '../../conversion';
import type { SaleTerms } from '../operations';

export const costOf = (terms: SaleTerms): Detail[] => [
  { label: `Câmbio, 1 ${terms.siglaMoeda}`, value: writeRate(terms.valorTaxaCambio) },
  { label: 'Valor em reais', value: inReais(terms.valorMoedaNacional) },
  { label: `IOF de ${writePercent(terms.percentualIof)}`, value: inReais(terms.valorIof) },
  { label: 'Tarifa', value: inReais(terms.valorTarifa) },
  { label: 'Total', value: inReais(terms.valorTotalDebito) },
];

/**
 * The bank's date has two dots, hence `replaceAll`: DD.MM.YYYY becomes DD/MM/YYYY, where `replace`
 * would change only the first.
 */
export const destinationOf = (terms: SaleTerms): Detail[] => [
  ...fact('País', terms.nomePais),
  ...fact('Conta', terms.numeroContaBeneficiario),
  { label: 'Finalidade', value: terms.textoFatoOperacionalCambioReduzido },
  { label: 'Chega até', value: terms.dataPrevistaCredito.replaceAll('.', '/') },
  { label: 'VET', value: `${writeRate(terms.valorEfetivoTotal)} por ${terms.siglaMoeda}` },
];

/** The exchange system has no receipts, so this is written like the bank's others. */
export function writeReceipt(terms: SaleTerms, numero: number): string {
  const groups: Detail[][] = [
    [
      { label: 'Valor', value: inCurrency(terms.valorOperacaoMoedaEstrangeira, terms.siglaMoeda) },
      { label: 'Para', value: terms.nomeBeneficiario },
      { label: 'Data', value: bankDay() },
      { label: 'Número', value: String(numero) },
    ],
    costOf(terms),
    destinationOf(terms),
  ];
  // Facts are separated by a line break and groups by an empty line, so the receipt reads as a
  // heading followed by three blocks: transfer, cost and destination.
  const texts = groups.map((facts) => facts.map(({ label, value }) => `${label}: ${value}`).join('\n'));
  return ['REMESSA AO EXTERIOR', ...texts].join('\n\n');
}
