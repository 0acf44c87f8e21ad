/*
 * Loads the documents to sign together with the account, shows them as a list, and starts the
 * signature on "Confirmar". Young customers and the products in SIGNED_HERE sign from this screen;
 * the others go on to AgreementToSign with the loaded list. Once the customer has signed,
 * "Confirmar" continues from here for every product, since no password has to be asked for.
 */
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { findAccount } from '../../core/account';
import { ParameterConstants } from '../../core/codes';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants } from '../../core/events';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { AgreementList } from './AgreementList';
import { AlreadySigned } from './AlreadySigned';
import { ForgottenPassword } from './ForgottenPassword';
import { listAgreements, listYouthTerms } from './operations';
import { isForYouth, startingWithoutAccount, useSigning } from './signing';

const SIGNED_HERE = [
  ParameterConstants.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE,
  ParameterConstants.CLIENT_UPGRADE_ACCOUNT_PRODUCT_CODE,
];

/** The documents of the contract, also for young customers. Some products have a different screen for the signature. */
export default function AgreementDocumentsScreen(props: TaskProps) {
  const task = useTask(props);
  const { protocol: numeroProtocoloSolicitacao, productCode } = task.client;
  const isYouth = isForYouth(task);
  // The product code is converted because includes() compares strictly and would miss a code held
  // as a string.
  const isSignedHere = isYouth || SIGNED_HERE.includes(Number(productCode));
  const query = useAskedOnce(async () => {
    // Both requests run at the same time, and one failure rejects the whole query. There is then
    // no data, and so no button to confirm.
    const [agreements, account] = await Promise.all([
      isYouth
        ? listYouthTerms({ numeroProtocoloSolicitacao, ...task.identity })
        : listAgreements({ numeroProtocoloSolicitacao, codigoTarefa: task.jobCode }),
      findAccount(task),
    ]);
    return { agreements, account };
  });

  const { data } = query;
  // The hook runs in every render, so it gets undefined until the agreements have arrived. The
  // event is left out for young customers and for products with their own signature screen.
  const { isSigned, signAgreements } = useSigning(task, data?.agreements, () => {
    if (isSignedHere && !isYouth) checkAndSendFireBaseEvent(OnboardingFirebaseConstants.BTN_SIGN_AGREEMENT_LIST);
  });

  function confirmAgreements({ account, agreements }: NonNullable<typeof data>) {
    if (isSignedHere || isSigned) void signAgreements(account);
    else task.navigate('AgreementToSign', { agreementList: agreements });
  }

  // The button depends on the first agreement, so an empty list can't be confirmed either.
  return (
    <TaskScreen
      task={task}
      title="Leia e assine seu contrato"
      text="A assinatura é a sua senha de 6 dígitos."
      footer={data?.agreements[0] && <Button label="Confirmar" onPress={() => confirmAgreements(data)} />}
    >
      <Loaded query={query} alert={startingWithoutAccount(task, query.error)}>
        {({ agreements }) => (
          <>
            <AgreementList agreements={agreements} navigation={task.navigation} />
            {isSigned ? <AlreadySigned /> : isSignedHere && <ForgottenPassword task={task} />}
          </>
        )}
      </Loaded>
    </TaskScreen>
  );
}
