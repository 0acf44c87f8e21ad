/*
 * Loads the contract, has the customer open its documents and accept them, and then signs. The
 * loaded contract is passed from step to step, so what gets signed is what was shown.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { type DocumentToRead, ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { documentsToRead, signDocuments } from '../../signing/signing';
import type { ProposalKey } from '../records';
import { type Contract, findSigned, loadContract } from './contract';
import { STATEMENT } from './ProposalStatementScene';

/** The customer signs the contract for an approved proposal. */
export default function ContractSigningScene({ navigation, route }: ScreenProps<ProposalKey>) {
  const { numeroProposta } = route.params;
  const query = useAskedOnce(() => loadContract(numeroProposta));

  // The statement comes last, and only if the bank wants it read. Its HTML is already loaded, so
  // opening it needs no further request.
  function documentsOf(contract: Contract): DocumentToRead[] {
    const documents = documentsToRead(contract, navigation);
    const { statement: html } = contract;
    if (html === undefined) return documents;
    const open = () => {
      navigation.navigate('ProposalStatementScene', { html });
      return true;
    };
    return [...documents, { id: STATEMENT, name: STATEMENT, open }];
  }

  // If the answer gets lost, `findSigned` compares the state from before the signature with the
  // current one. Without a confirmed signature the customer stays here. `replace` keeps "back"
  // from leading to a contract that is already signed.
  async function sign(contract: Contract) {
    if (await signDocuments(contract, { lookUp: () => findSigned(contract) })) navigation.replace('SignFinishScene');
  }

  return (
    <ReadAndAccept header="Assinar contrato" query={query} documentsOf={documentsOf} onSign={(contract) => void sign(contract)}>
      {({ summary }) => (
        <Details
          title="Resumo da proposta"
          details={summary.map(({ textoTituloItem, textoDescricaoItem }) => ({
            label: textoTituloItem,
            value: textoDescricaoItem,
          }))}
        />
      )}
    </ReadAndAccept>
  );
}
