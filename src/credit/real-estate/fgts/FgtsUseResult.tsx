import { writeReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { purposes, totalOf } from './draft';
import { fgtsFlow } from './flow';

export default function FgtsUseResult(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(fgtsFlow, props);
  const isSettled = draft.option === purposes.SETTLE;
  const close = () => navigation.goBack();
  return (
    <ResultScreen
      navigation={navigation}
      title={isSettled ? 'Financiamento quitado' : 'Suas parcelas diminuíram'}
      amount={writeReais(totalOf(draft.accountList))}
      text="Foi o que saiu do seu FGTS."
      onClose={close}
      next={{ label: 'Concluir', onPress: close }}
    />
  );
}
