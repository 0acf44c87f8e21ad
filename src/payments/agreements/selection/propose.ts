/*
 * Writes the chosen products to a proposal at the bank and returns its number, which the caller
 * can pass in again to change the same proposal.
 */
import { KovError } from '@/core/errors';
import {
  addContractingProposal,
  alterarPropostaContratacao,
  consultarPropostaContratacaoServico,
  type Version,
} from '../operations';
import { indicatorsOf, type Product } from '../products';

/** Adds the products to the open proposal, or creates a new one. Returns its number. */
export async function propose(products: Product[], version: Version, open?: number): Promise<number> {
  // An open number of 0 counts as none, so a new proposal is added.
  if (open) {
    await alterarPropostaContratacao({ numeroPropostaContratacaoConvenio: open, ...indicatorsOf(products) });
    return open;
  }
  // The number is read back with a second request, so this one has to finish first.
  await addContractingProposal(indicatorsOf(products));
  const { numeroPropostaContratacaoConvenio: created } = await consultarPropostaContratacaoServico[version]();
  if (!created) throw new KovError('Não foi possível criar a proposta.');
  return created;
}
