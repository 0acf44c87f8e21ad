/*
 * Plays the gateway's part for the synchronisation screens in the sandbox. The answers are worked
 * out from the visit's links, its running synchronisation and the customer's hidden banks and
 * products. Changes are written into that same state, so a later list of products reflects an
 * earlier switch.
 */
import { ANY, answer, refuse } from '@/sandbox';
import { accountText } from '../accounts/texts';
import { beginSynchronisation, synchronisationOf } from '../banks/sandbox';
import { hiddenBy, KOVARA, linksOf, sourcesOf, updateOf } from '../books/sources/sandbox';
import { yesNo } from '../shared/gateway';
import {
  ACCOUNT_CODE,
  CARD_CODE,
  fetchBankSynchronization,
  fetchProducts,
  requestSynchronization,
  updateBanksSync,
} from './operations';

export const answers = [
  answer(
    fetchBankSynchronization,
    (visit) => {
      // Requests carry the brand as text, while institutions have it as a number. Without the
      // conversion, includes would find no bank.
      const asked = visit.body.listaDadosInstituicaoFinanceira.map(({ numeroMarcaOpenBank }) => Number(numeroMarcaOpenBank));
      // As long as polls are left, the other banks count as not yet synchronised, including those
      // that will fail in the end.
      const isUnderWay = synchronisationOf(visit).pollsLeft > 0;
      // The customer's own bank isn't among the links, so it is added in front. It never fails and
      // is reported as up to date even during a synchronisation.
      const links = [{ institution: KOVARA, fails: false }, ...linksOf(visit)];
      return {
        listaAtualizacao: links
          .filter(({ institution }) => asked.includes(institution.brand))
          .map(({ institution, fails }) => ({
            numeroMarcaParticipanteOpenbanking: institution.brand,
            nomeInstituicao: institution.name,
            timestampAtualizacao: updateOf(visit, institution),
            indicadorSincronizado: fails && !isUnderWay ? ('E' as const) : yesNo(institution === KOVARA || !isUnderWay),
          })),
      };
    },
    { fields: { listaDadosInstituicaoFinanceira: ANY } },
  ),
  answer(requestSynchronization, (visit) => {
    beginSynchronisation(visit);
    return {};
  }),
  answer(fetchProducts, (visit) => {
    // A product can be hidden by itself or together with its whole bank. It counts as shown only
    // if neither applies.
    const { brands, sequences } = hiddenBy(visit.customer);
    return {
      listaConta: sourcesOf(visit).map(({ institution, sequence, title, account, card }) => ({
        numeroMarcaParticipanteOpenbanking: institution.brand,
        numeroSequencialConta: sequence,
        codigoProduto: card ? CARD_CODE : ACCOUNT_CODE,
        nomeInstituicao: institution.name,
        nomeProduto: title,
        textoIdentificacao: card
          ? `Final ${card.ending}`
          : accountText({ ...account, branch: account?.branch.split('-')[0] }).text,
        indicadorExibicaoDadoConta: yesNo(!sequences.has(sequence) && !brands.has(institution.brand)),
        timestampAtualizacao: updateOf(visit, institution),
      })),
    };
  }),
  answer(
    updateBanksSync,
    (visit) => {
      const {
        numeroMarcaParticipanteOpenbanking: brand,
        numeroSequencialConta: sequence,
        indicadorExibicaoDadoConta,
      } = visit.body;
      // The account is looked up among the sources of the given brand, so a sequence number that
      // belongs to another bank is refused with 404 before anything changes.
      const ofBank = sourcesOf(visit).filter(({ institution }) => institution.brand === brand);
      if (!ofBank.some((source) => source.sequence === sequence)) throw refuse(404, 'Conta não encontrada');
      const { brands, sequences } = hiddenBy(visit.customer);
      // If the whole bank was hidden, only this account or card becomes visible.
      if (brands.delete(brand)) for (const source of ofBank) sequences.add(source.sequence);
      // Suppose a bank with products 1 and 2 is hidden as a whole and 2 is turned on. The step
      // above replaces the hidden bank by the hidden products 1 and 2, and this one removes 2, so
      // only 1 stays hidden. Turning one off adds it to the set, where a repeated addition has no
      // effect.
      sequences[indicadorExibicaoDadoConta === 'S' ? 'delete' : 'add'](sequence);
      return {};
    },
    { fields: { indicadorExibicaoDadoConta: ANY } },
  ),
];
