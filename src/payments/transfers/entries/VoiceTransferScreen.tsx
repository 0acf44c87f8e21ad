import { useEffect, useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { Loader } from '@/design-system/components/feedback/Loader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { type AssistantParams, readAssistantParams } from '../../assistant';
import { SavedLine } from '../centre/SavedLine';
import { lastTransferSelected, type SavedTransfer } from '../centre/saved';
import { fetchAccountsByName } from '../operations';

interface Said {
  nomeDestino?: string;
  valor?: number | string;
  date?: string;
  token?: string;
}

/** Finds an account by a spoken name. If there is only one, this screen is replaced by the transfer. */
export default function VoiceTransferScreen({ navigation, route }: ScreenProps<Said & AssistantParams>) {
  const { nomeDestino = '', valor: value, date, token }: Said = { ...readAssistantParams<Said>(route.params), ...route.params };
  const [accounts, setAccounts] = useState<SavedTransfer[]>();

  /** Accounts at other banks have to be completed on the transfers' home. If none was found, the customer enters it there. */
  function goOn(how: 'push' | 'replace', { formParameters, profileUserDataParms }: Partial<SavedTransfer> = {}) {
    if (formParameters?.entreContasKov) {
      navigation[how]('TransferSettingValue', { value, date, formParameters, profileUserDataParms, resetNavigation: true });
    } else navigation[how]('TransferCentralScreen', { value, date, formParameters });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was said is looked up once
  useEffect(() => {
    let isOpen = true;
    fetchAccountsByName({ nome: nomeDestino.toLowerCase() })
      .then(({ contas = [] }) => {
        if (!isOpen) return;
        const found = contas.map(lastTransferSelected);
        if (found.length > 1) setAccounts(found);
        else goOn('replace', found[0]);
        if (token) AnalyticsCentral.getInstance().sendGoogleAssistantActionStatus(token, true);
      })
      .catch(() => isOpen && goOn('replace'));
    return () => {
      isOpen = false;
    };
  }, [nomeDestino, token]);

  return (
    <ScreenContainer header="Transferir">
      {accounts ? (
        <CardRows title="Para quem você quer transferir?">
          {accounts.map((account) => (
            <SavedLine key={account.id} transfer={account} onSelect={() => goOn('push', account)} />
          ))}
        </CardRows>
      ) : (
        <Loader message="Procurando a conta" />
      )}
    </ScreenContainer>
  );
}
