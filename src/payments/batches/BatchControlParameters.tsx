/*
 * Loads the service parameters of the company and lists them as three read-only rows. The request
 * takes no input, and the rows are built in the function inside Loaded, from the fields of the
 * answer. Nothing can be edited here, so the note sends the customer to the branch.
 */
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { getConsultarParametros } from './operations';

export default function BatchControlParameters() {
  const query = useAnswer(getConsultarParametros);
  return (
    <ScreenContainer header="Parâmetros do serviço">
      <Loaded query={query}>
        {({ quantidadeAssinaturas, agenciaDebito, contaDebito }) => (
          <>
            <Details
              details={[
                { label: 'Assinaturas por lote', value: String(quantidadeAssinaturas) },
                { label: 'Agência do débito', value: agenciaDebito },
                { label: 'Conta do débito', value: contaDebito },
              ]}
            />
            <Note>Para mudar estes parâmetros, fale com sua agência.</Note>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
