import { View } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  amount: string;
  /** To whom, from whom or what for. */
  text?: string | false;
  isCentred?: boolean;
}

/** Stands large above the details of a Pix, a series or a charge. */
export function AmountHead({ amount, text, isCentred }: Props) {
  const style = isCentred ? centred : undefined;
  return (
    <View accessible>
      <Title size="display" style={style}>
        {amount}
      </Title>
      {text ? <Paragraph style={style}>{text}</Paragraph> : null}
    </View>
  );
}

const centred = { textAlign: 'center' } as const;
