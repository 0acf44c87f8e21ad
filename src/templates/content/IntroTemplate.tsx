import { View } from 'react-native';
import { NewsMark } from '@/design-system/components/icon/NewsMark';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { Details } from '@/journeys/pages/Details';
import { KovText } from '@/ui-kit/basics/KovText';
import type { TemplateProps } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { Frame } from '../frame/Frame';

export function IntroTemplate({ params }: TemplateProps) {
  const styles = useStyles(IntroStyles);
  const { positive, isError, icon = positive ? 'check' : 'ui-information', lines } = params;
  const [hint, title, amount, description] = [params.hint, params.title, params.amount, params.description].map(asText);
  return (
    <Frame>
      <View style={styles.head}>
        <NewsMark name={icon} news={isError ? 'failed' : positive ? 'done' : 'notice'} style={styles.mark} />
        {hint && <Caption color={styles.soft}>{hint}</Caption>}
        {title && <Title style={styles.centred}>{title}</Title>}
        {amount && <Title size="display">{amount}</Title>}
        {description && (
          <KovText secondary convertHtml style={styles.centred}>
            {description}
          </KovText>
        )}
      </View>
      <Details details={recordsOf(lines)} />
    </Frame>
  );
}

const IntroStyles = createStyles((tokens) => ({
  head: { alignItems: 'center', gap: tokens.SizeSpaceSmall, paddingVertical: tokens.SizeSpaceLarge },
  mark: { marginBottom: tokens.SizeSpaceRegular },
  centred: { textAlign: 'center' },
  soft: tokens.ColorTextSoft,
}));
