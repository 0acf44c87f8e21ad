import { KovText } from '@/ui-kit/basics/KovText';
import { SceneBase } from './SceneBase';

/** What a screen of several steps says at the current one. */
export function _renderTexts<Step>(step: Step, _getInfo: (step: Step) => string) {
  const info = _getInfo(step);
  return (
    <SceneBase.View padder>
      <KovText medium alertTitle accessibilityLabel={info} accessibilityHint={info}>
        {info}
      </KovText>
    </SceneBase.View>
  );
}
