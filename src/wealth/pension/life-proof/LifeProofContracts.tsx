/*
 * Lists the pending proofs of life and starts the flow for the one pressed. The list itself only
 * has the contracts, so begin first requests the servant's data and then hands both to
 * lifeProofFlow as its draft. If that request gives nothing, the list stays open.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { run } from '@/journeys/task/run';
import { PensionPage } from '../shared/PensionPage';
import { lifeProofFlow } from './flow';
import { type Contract, keyOf, listContracts, reregistrationDataRequest } from './operations';

/**
 * Contracts with another mode, or none, fall back to the text that asks for two photos.
 */
const TO_DO: Record<string, string | undefined> = {
  'selfie-only': 'Envie uma nova selfie',
  'document-only': 'Envie uma nova foto do documento',
};

export default function LifeProofContracts({ navigation }: ScreenProps) {
  const contracts = useAnswer(listContracts);

  async function begin(contract: Contract) {
    // The draft gets this object twice, as the data to compare with and as the data to edit. That
    // works because the review screen copies it for each change.
    const currentContract = await run(() => reregistrationDataRequest(keyOf(contract)));
    if (currentContract)
      lifeProofFlow.begin({ contract, currentContract, reRegistrationData: currentContract, captures: {} }, navigation);
  }

  return (
    <PensionPage title="Prova de vida">
      <LoadedRows
        query={contracts}
        title="Recadastramentos pendentes"
        empty={{
          iconName: 'user-check',
          title: 'Nenhuma prova de vida pendente',
          text: 'Quando o seu órgão pedir o recadastramento, ele aparece aqui.',
        }}
      >
        {(contract) => (
          <NavigationLine
            key={contract.numeroContratoRecadastramento}
            label={contract.nomeContratante}
            description={TO_DO[contract.textoModo ?? ''] ?? 'Confira seus dados e envie duas fotos'}
            onPress={() => void begin(contract)}
          />
        )}
      </LoadedRows>
    </PensionPage>
  );
}
