/*
 * Draws the text that the caller's function gives for a step, and repeats it as accessibility
 * label and hint.
 */
import { KovText } from '@/ui-kit/basics/KovText';
import { SceneBase } from './SceneBase';

/** The text for the current step. */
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
