/*
 * Draws a screen from `params`: a head with icon, texts and amount, whose look depends on the
 * outcome, and a list of details below it.
 */
import { useStyles } from '@/design-system/theme';
import { Details } from '@/journeys/pages/Details';
import { ResultHead, ResultScreenStyles } from '@/journeys/pages/ResultScreen';
import { KovText } from '@/ui-kit/basics/KovText';
import type { TemplateProps } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { Frame } from '../frame/Frame';

/** A result, a question or an introduction. */
export function IntroTemplate({ params }: TemplateProps) {
  const { centred, fades } = useStyles(ResultScreenStyles);
  const { positive, isError, icon, lines } = params;
  // `asText` turns missing and empty values into undefined but keeps a number such as 0 as "0", so
  // the check of `description` below can't leave a bare value outside a text element.
  const [lead, title, amount, description] = [params.hint, params.title, params.amount, params.description].map(asText);
  // `isError` wins over `positive`. If neither is set, there is no result: the frame gets no fade
  // and the head is a soft notice.
  const result = isError ? 'failed' : positive ? 'done' : undefined;
  return (
    <Frame style={result && fades[result]}>
      <ResultHead isSoft={!result} kind={result ?? 'notice'} iconName={icon} lead={lead} title={title} amount={amount}>
        {description && (
          <KovText secondary convertHtml style={centred}>
            {description}
          </KovText>
        )}
      </ResultHead>
      <Details details={recordsOf(lines)} />
    </Frame>
  );
}
