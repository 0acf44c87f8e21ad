import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { leaveOpening } from '../core/leave';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { type TaskProps, useTask } from '../core/useTask';
import { accountDetails, addAccount, openLogin, useOpenedAccount } from './account';
import { findClosingText } from './operations';

/** The last task: the new account goes onto the phone, and its holder logs in. */
export default function AccountOpenedScreen(props: TaskProps) {
  const task = useTask(props);
  const { navigation, client, jobCode } = task;
  const query = useOpenedAccount(task);
  const account = query.data;
  const closing = useQuery(
    {
      queryKey: ['opening', 'closing text', client.productCode],
      queryFn: () => findClosingText({ codigoProdutoOferta: client.productCode }),
      retry: false,
    },
    queryClient,
  );

  // Also who leaves now finds the account at the login. Until it is stored, the request can be taken up again to see its numbers.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for an account
  useEffect(() => {
    if (!account) return;
    addAccount(client, account)
      .then(() => OnboardingJobManager.markJobAsDone({ jobCode }))
      .catch(() => {});
  }, [account]);

  const persistAccountAndOpenLogin = () =>
    account && run(() => addAccount(client, account).then(() => openLogin(navigation, account)));

  return (
    <ResultScreen
      navigation={navigation}
      heading={client.productTitle}
      title="Sua conta está aberta!"
      text={closing.isPending ? undefined : (closing.data?.textofinalizacaoProduto ?? 'Esta é a sua agência e conta:')}
      next={account && { label: 'Acessar minha conta', onPress: persistAccountAndOpenLogin }}
      onClose={() => leaveOpening(navigation)}
    >
      <Loaded query={query} shapes={1}>
        {(opened) => <Details details={accountDetails(opened)} />}
      </Loaded>
    </ResultScreen>
  );
}
