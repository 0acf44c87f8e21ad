import { addContractingProposal, alterarPropostaContratacao } from '../operations';
import { indicatorsOf, type Product } from '../products';

/** Adds the products to the open proposal, or creates a new one. Returns its number. */
export async function propose(products: Product[], open?: number): Promise<number> {
  if (!open) return (await addContractingProposal(indicatorsOf(products))).numeroPropostaContratacaoConvenio;
  await alterarPropostaContratacao({ numeroPropostaContratacaoConvenio: open, ...indicatorsOf(products) });
  return open;
}
