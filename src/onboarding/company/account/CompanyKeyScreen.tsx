import { useAskedOnce } from '@/core/query';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TASKS } from '../../core/tasks';
import { type TaskProps, useTask } from '../../core/useTask';
import { NewPasswordTask } from '../../steps/passwords/NewPasswordTask';
import { SERVICE } from '../../steps/passwords/operations';
import { receiveCompanyKey } from '../tracking/operations';
import { handleAccount } from './account';

/**
 * The key and the password for the company's login. If the key can't be loaded, the customer continues, and it is saved on the
 * phone at the end.
 */
export default function CompanyKeyScreen({ navigation, route }: TaskProps) {
  const task = useTask({ navigation, route: { ...route, params: { ...route.params, jobCode: TASKS.COMPANY_KEY.code } } });
  const { protocol, mci, mciCompany } = task.client;
  const pjKey = useAskedOnce(() => receiveCompanyKey({ numeroProtocolo: protocol, mciPF: mci, mciPJ: mciCompany }));
  return (
    <NewPasswordTask
      task={task}
      title="Agora, o acesso da empresa"
      text="Você entra no aplicativo com esta chave e uma senha de 8 dígitos, que pode ter letras e números."
      digits={8}
      alphanumeric
      service={SERVICE.CREATE}
      loadAccount={handleAccount}
      goOn={() => task.complete()}
    >
      <Loaded query={pjKey} what="a chave da empresa">
        {(value) => <Details details={[{ label: 'Chave da empresa', value }]} />}
      </Loaded>
    </NewPasswordTask>
  );
}
