import { addContractingProposal, alterarPropostaContratacao } from '../operations';
import { indicatorsOf, type Product } from '../products';

/** Puts the products into the proposal that is open, or into a new one. Gives its number. */
export async function propose(products: Product[], open?: number): Promise<number> {
  if (!open) return (await addContractingProposal(indicatorsOf(products))).numeroPropostaContratacaoConvenio;
  await alterarPropostaContratacao({ numeroPropostaContratacaoConvenio: open, ...indicatorsOf(products) });
  return open;
}
