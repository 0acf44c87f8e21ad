/*
 * Shows for each requested bank whether its data have arrived and when they were last updated. The
 * banks and the time of the request come from the route's parameters, so the screen can't load
 * anything without them. The button in the footer asks for new data and, once that has been
 * accepted, leaves the screen.
 */
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { getFormatedBalanceDate } from '../accounts/texts';
import { type FinanceProps, leave } from '../shared/leave';
import { fetchBankSynchronization, type SynchronizationParams } from './operations';
import { UpdateButton } from './UpdateButton';

/**
 * The keys are the values of indicadorSincronizado. "E" is the only one that is also coloured as
 * negative below.
 */
const states = { S: 'Atualizado', N: 'Atualizando', E: 'Sem resposta' };

/**
 * Missing parameters become an error on the screen, without a request. The text tells the cases
 * apart: "nulos" if the route has no parameters at all, "não informados" if they lack
 * searchSynchronizationParam.
 */
async function load(params?: SynchronizationParams) {
  if (params?.searchSynchronizationParam) return fetchBankSynchronization(params.searchSynchronizationParam);
  throw new KovError(
    `Aconteceu um problema técnico, tente mais tarde - (Parâmetros de requisição ${params ? 'não informados' : 'nulos'}).`,
  );
}

/** When each bank's data were last updated. */
export default function OldLastBankSynchronization({ navigation, route: { params } }: FinanceProps<SynchronizationParams>) {
  const query = useAnswer(load, params);
  return (
    <ScreenContainer header="Atualização dos bancos" footer={<UpdateButton onAsked={() => leave(navigation)} />}>
      <LoadedRows query={query} title="Última atualização" empty={{ iconName: 'bank', title: 'Nenhum banco selecionado' }}>
        {({ numeroMarcaParticipanteOpenbanking: brand, nomeInstituicao, timestampAtualizacao, indicadorSincronizado }) => (
          <SimpleLine
            key={brand}
            prefixIconProps={{ name: 'bank' }}
            label={nomeInstituicao}
            value={{
              data: states[indicadorSincronizado],
              status: indicadorSincronizado === 'E' ? 'negative' : 'default',
            }}
            description={getFormatedBalanceDate(timestampAtualizacao)}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
