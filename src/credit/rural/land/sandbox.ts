/*
 * Plays the bank for the two land scenes, working on the kept proposal. Saving the properties sets
 * the size and clears the plots, listing the plots follows from the saved properties, and saving
 * the plots comes last. Both changes ask for a proposal in the state FILLING_IN, while the lists
 * don't.
 */
import { flag } from '@/core/text';
import { answer, refuse } from '@/sandbox';
import { ProposalState } from '../codes';
import { sumOf } from '../quantities';
import { unitOf } from '../register/items/sandbox';
import { propertiesOf } from '../register/land/sandbox';
import { findProposal, type KeptProposal } from '../register/sandbox';
import { DONE } from '../sandbox';
import { requestEditFarmhouse, requestEditProperties, requestListFarmhouses, requestPropertiesList } from './operations';

const registered = ({ item }: KeptProposal, { area, animals }: { area: number; animals: number }) =>
  item.isLivestock ? animals : area;

/**
 * The size before the first change remains the maximum. A proposal of 100 reduced to 60 keeps a
 * `firstSize` of 100, so it can grow back to 100 later.
 */
const mostOf = ({ size, firstSize = size }: KeptProposal) => firstSize;

export const answers = [
  answer(requestPropertiesList, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta);
    // Unit code 1 makes the scene accept whole numbers only. A property outside the proposal has
    // no entry in `properties`, so its amount is undefined and its row starts unmarked.
    return {
      valorAreaBeneficiado: mostOf(proposal),
      codigoUnidadeMedidaQuantidadeAreaImovel: proposal.item.isLivestock ? 1 : 2,
      nomeUnidadeMedida: unitOf(proposal.item),
      listaImovel: propertiesOf(customer).map((property) => ({
        imovel: {
          codigoImovel: property.code,
          nomeImovel: property.name,
          nomeMunicipio: `${property.city.name}, ${property.city.uf}`,
          valorQuantidadeAreaCadastro: registered(proposal, property),
        },
        valorQuantidadeArea: proposal.properties[property.code],
      })),
    };
  }),
  answer(requestEditProperties, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    if (body.valorAreaBeneficiado > mostOf(proposal)) throw refuse(422, 'A proposta não cobre tanto');
    const parts = body.listaImovel.map(({ codigoImovel, valorQuantidadeArea }) => {
      // A property that isn't the customer's gets the same refusal as an amount above the
      // registered one.
      const property = propertiesOf(customer).find(({ code }) => code === codigoImovel);
      if (!property || valorQuantidadeArea > registered(proposal, property))
        throw refuse(422, 'O imóvel não tem tanto registrado');
      return valorQuantidadeArea;
    });
    // The properties may add up to more than the amount to finance, but not to less: for 100,
    // parts of 60 and 50 pass, and 60 and 30 are refused.
    if (sumOf(parts) < body.valorAreaBeneficiado) throw refuse(422, 'Os imóveis escolhidos têm menos do que você quer financiar');
    // The budget depends on the size.
    if (proposal.size !== body.valorAreaBeneficiado) proposal.budget = undefined;
    // The new values are all worked out before any is assigned, so `mostOf` still sees the old
    // size. Setting `size` first would make the new size the maximum. The plots are emptied
    // because they belonged to the previous choice of properties.
    Object.assign(proposal, {
      size: body.valorAreaBeneficiado,
      firstSize: mostOf(proposal),
      properties: Object.fromEntries(body.listaImovel.map((each) => [each.codigoImovel, each.valorQuantidadeArea])),
      plots: [],
    });
    return DONE;
  }),
  // Livestock doesn't need mapped plots.
  answer(requestListFarmhouses, ({ bank, customer, body }) => {
    const { item, properties, plots } = findProposal(bank, customer, body.numeroProposta);
    // The keys of `properties` are text, and `in` converts the numeric code to match them.
    const chosen = propertiesOf(customer).filter(({ code }) => code in properties);
    return {
      indicadorNecessidadeGleba: flag(!item.isLivestock),
      listaGleba: chosen
        .flatMap((property) => property.plots)
        .map((plot) => ({
          codigoObjetoGleba: plot.code,
          nomeGleba: plot.name,
          quantidadeAreaGleba: plot.area,
          quantidadeAreaNaoCultivado: plot.fallow,
          textoDescricaoGleba: plot.description,
          indicadorGlebaUtilizado: flag(plots.includes(plot.code)),
        })),
    };
  }),
  answer(requestEditFarmhouse, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    // Replaces the earlier choice as a whole. Only the codes are kept, not the uncultivated areas
    // sent along.
    proposal.plots = body.listaGleba.map(({ codigoObjetoGleba }) => codigoObjetoGleba);
    return DONE;
  }),
];
