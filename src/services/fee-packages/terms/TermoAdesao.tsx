import { useAnswer } from '@/core/query';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ownKind } from '../kinds';
import { PackagePage } from '../PackagePage';
import { plainly } from '../queries';
import { TermPage } from './TermPage';

const HEADER = 'Termos e condições';

const listClauses = plainly(() => ownKind().bank.listClauses());

/** The terms that the customer accepts before there is a contract. */
export default function TermoAdesao() {
  const query = useAnswer(listClauses);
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
