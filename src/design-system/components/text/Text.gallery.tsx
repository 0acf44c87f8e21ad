/*
 * Gallery page that shows the text components in each of their sizes, with samples chosen to reach
 * the cases where layout changes. The three hero amounts have 11, 15 and 17 characters, so `Title`
 * draws them at 40, 34 and 26.
 */
import { Sample } from '../../gallery';
import { Caption, Label, Paragraph, Title } from '.';

/**
 * Long enough to wrap on a narrow screen, and to be cut off in the label limited to one line.
 */
const long = 'Você recebeu uma transferência de Maria Aparecida da Conceição';

/**
 * The "\n" forces a second line, so the highlight bar is seen below text of two lines.
 */
const welcome = 'Que bom\nvocê por aqui!';

export default () => (
  <>
    <Sample title="Title">
      {['R$ 4.382,17', 'R$ 1.234.567,89', 'R$ 100.000.000,00'].map((amount) => (
        <Title key={amount} size="hero">
          {amount}
        </Title>
      ))}
      {(['display', 'large', 'regular', 'small', 'xSmall'] as const).map((size) => (
        <Title key={size} size={size}>
          {size === 'display' ? 'R$ 4.382,17' : 'Quanto você quer enviar?'}
        </Title>
      ))}
    </Sample>
    <Sample title="Paragraph">
      {(['xLarge', 'large', 'regular', 'small', 'xSmall'] as const).map((size) => (
        <Paragraph key={size} size={size}>
          {long}
        </Paragraph>
      ))}
    </Sample>
    <Sample title="Label, Caption">
      <Label>{long}</Label>
      <Label size="small" numberOfLines={1}>
        {long}
      </Label>
      <Caption soft>{long}</Caption>
      {(['large', 'regular', 'small'] as const).map((size) => (
        <Caption key={size} size={size}>
          {long}
        </Caption>
      ))}
    </Sample>
    <Sample title="Com destaque" dark>
      <Title size="display" color="white" highlightColor="#E77477">
        {welcome}
      </Title>
    </Sample>
  </>
);
