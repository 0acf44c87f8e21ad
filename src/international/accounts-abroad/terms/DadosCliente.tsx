/*
 * Shows the customer's name, email, phone and address, with a note about changing them below. They
 * come from `getCliente`, the same question that TermoAcordo asks to find its terms. Each `fact`
 * gives a list, which is spread so that the details form one flat list.
 */
import { useAnswer } from '@/core/query';
import { Caption } from '@/design-system/components/text/Caption';
import { Details, fact } from '@/journeys/pages/Details';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { getCliente } from './operations';

/** The customer's data at the branch. */
export default function DadosCliente() {
  const rotulos = useRotulos();
  return (
    <AbroadScreen title={rotulos.meusDados}>
      <LoadedAbroad query={useAnswer(getCliente)} isPart>
        {({ nome, email, telefone, endereco }) => (
          <>
            <Details
              details={[
                ...fact(rotulos.nome, nome),
                ...fact(rotulos.email, email),
                ...fact(rotulos.telefone, telefone),
                ...fact(rotulos.endereco, endereco),
              ]}
            />
            <Caption>{rotulos.mudarDados}</Caption>
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
