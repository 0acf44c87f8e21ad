import { useEffect, useRef } from 'react';
import { useAnswer } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { leaveOpening } from '../core/leave';
import { finishTask } from '../core/operations';
import { type TaskProps, useTask } from '../core/useTask';
import { accountDetails, addAccount, type OpenedAccount, openLogin, useOpenedAccount } from './account';
import { findClosingText } from './operations';

/** The last task: saves the new account on the phone, and lets the customer log in. */
export default function AccountOpenedScreen(props: TaskProps) {
  const task = useTask(props);
  const { navigation, client, jobCode } = task;
  const query = useOpenedAccount(task);
  const account = query.data;
  const closing = useAnswer(findClosingText, { codigoProdutoOferta: client.productCode });

  // Store the account only once. Another customer's login reloads this screen, and by then the stored account has more data than
  // ours.
  const isStored = useRef(false);
  async function store(opened: OpenedAccount) {
    if (isStored.current) return;
    await addAccount(client, opened);
    isStored.current = true;
    // If this fails, the customer can still reopen the request to see the account's numbers.
    finishTask(task.variant.taskDone(client, { jobCode })).catch(() => {});
  }

  // Saves the account at once, so that customers who leave now find it on the login screen. If this fails, the button tries again
  // and shows the error.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs as soon as the account is known
  useEffect(() => {
    if (account) store(account).catch(() => {});
  }, [account]);

  const persistAccountAndOpenLogin = () => account && run(() => store(account).then(() => openLogin(navigation, account)));

  return (
    <ResultScreen
      title="Sua conta está aberta!"
      text={closing.isLoading ? undefined : (closing.data?.textofinalizacaoProduto ?? 'Esta é a sua agência e conta:')}
      next={account && { label: 'Acessar minha conta', onPress: persistAccountAndOpenLogin }}
      onClose={() => leaveOpening(navigation)}
    >
      <Loaded query={query} what="os dados da conta">
        {(opened) => <Details details={accountDetails(opened)} />}
      </Loaded>
    </ResultScreen>
  );
}
