import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { Details } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { includedIn } from '../allowances';
import { startOf } from '../fees';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { loadGroups, loadHome } from '../queries';
import { TermLine } from '../terms/TermLine';

export default function PackageJoinSuccessScreen(props: FlowProps) {
  const { draft } = useFlow(packageFlow, props);
  const { navigation } = props;
  const kind = ownKind();
  const code = draft.pacote?.codigoPackage ?? kind.free;
  const groups = useAnswer(loadGroups, code).data ?? [];
  const packages = useAnswer(loadHome).data?.packages;
  const start = packages?.codigoPackageAgendado === code && startOf(packages);
  return (
    <ResultScreen
      title={kind.joined}
      text={[draft.pacote?.nomePackage, start && `Começa a valer em ${start}`].filter(Boolean).join('. ')}
      next={{ label: 'Ver meu pacote' }}
      other={{ label: 'IR PARA TELA INICIAL', onPress: goHome }}
      onClose={() => navigation.popToTop()}
    >
      <Details title="Incluído por mês" details={includedIn(groups)} />
      <TermLine navigation={navigation} label={kind.term} term={draft.term} />
    </ResultScreen>
  );
}
