/*
 * Answers the funding requests with sample data: the items that can be financed, whether one is
 * zoned, and the new proposal. Saving adds the proposal to the sandbox's register, from which its
 * number comes.
 */
import { flag } from '@/core/text';
import { answer, checkArrears, refuse } from '@/sandbox';
import { findItem, items, unitOf } from '../register/items/sandbox';
import { addProposal } from '../register/sandbox';
import { requestConsultBankableVenture, requestListBankableItems, requestSaveProposal } from './operations';

export const answers = [
  answer(requestListBankableItems, ({ bank, customer, body }) => {
    // Comes before the list is built, so a customer whom this check refuses gets no items.
    checkArrears(customer, bank.clock.now());
    // One row for each yield: an item with yields 30 and 40 gives two rows that differ only in
    // `quantidadeProdutividadeAgropecuario`.
    const listaItem = items
      .filter(({ isLivestock }) => flag(isLivestock) === body.indicadorPecuaria)
      .flatMap((item) =>
        item.yields.map((expected) => ({
          codigoItem: item.code,
          codigoSequencialEmpreendimento: 1,
          textoDescricaoItem: item.name,
          nomeUnidadeMedida: unitOf(item),
          quantidadeProdutividadeAgropecuario: expected,
          nomeUnidadeProdutividade: item.yieldUnit,
        })),
      );
    return { listaItem };
  }),
  answer(requestConsultBankableVenture, ({ body }) => ({
    dados: { indicadorEmpreendimentoZonaAgricola: findItem(body.codigoItemFinanciavel).isZoned ? 1 : 0 },
  })),
  answer(requestSaveProposal, ({ bank, customer, body }) => {
    if (!customer.isFarmer) throw refuse(422, 'Procure sua agência para pedir crédito rural');
    // Written as a negation so that a missing size or NaN is refused too, not just 0 and negative
    // numbers.
    if (!(body.quantidadeAreaUnidade > 0)) throw refuse(422, 'Informe quanto você quer financiar');
    const { number } = addProposal(bank, customer, {
      item: findItem(body.codigoItem),
      size: body.quantidadeAreaUnidade,
      expectedYield: body.quantidadeProdutividadeAgropecuario ?? 0,
    });
    return { numeroProposta: number };
  }),
];
