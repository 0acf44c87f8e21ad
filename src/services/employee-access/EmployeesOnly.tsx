/*
 * Looks up the employee behind the login and renders the wrapped screen only if there is one.
 * Until then `Loaded` covers waiting and failure, and a login without an employee gets an
 * explanation.
 */
import type { Scene } from '@/core/bundles';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { findEmployee } from './operations';

interface Props {
  scene: Scene;
  find: typeof findEmployee;
}

/** Only shows the screen to the bank's employees, however it was opened. */
export default function EmployeesOnly({ scene, find, ...props }: Props) {
  const query = useAnswer(find);
  // `employee` comes after the other props, so a prop of the same name can't replace the one found
  // by the login.
  if (query.data?.empregado) return <scene.screen {...props} employee={query.data.empregado} />;
  return (
    <ScreenContainer header="Para funcionários">
      <Loaded query={query}>
        {() => (
          <Message
            iconName="ui-lock"
            title="Só para quem trabalha no Kovara"
            text="Contracheque, informe de rendimentos e assistência são serviços para funcionários do banco."
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
