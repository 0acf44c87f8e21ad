import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { question } from '../queries';
import { TermPage } from './TermPage';

const HEADER = 'Termos e condições';

/** The terms that the customer accepts before there is a contract. */
export default function TermoAdesao() {
  const query = useQuery(
    question('clauses', () => ownKind().bank.listClauses()),
    queryClient,
  );
  const text = query.data?.map(({ textoDescricaoObservacao }) => textoDescricaoObservacao).join('\n\n');
  if (text) return <TermPage header={HEADER} text={text} />;
  return (
    <PackagePage header={HEADER}>
      <Loaded query={query}>
        {() => <Message iconName="file-document" title="Nenhum termo agora" text="Volte em alguns instantes para ler." />}
      </Loaded>
    </PackagePage>
  );
}
