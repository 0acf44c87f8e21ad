/*
 * Shows the blocks in two samples: titles, captions and messages in the first, and the icon,
 * button and link of a finished request in the second. The same long sentence goes into the blocks
 * for running text, so that their line wrapping and spacing can be compared.
 */
import { View } from 'react-native';
import { Sample } from '../../gallery';
import * as Blocks from '.';

const long = 'Seu pedido foi recebido. Acompanhe a análise pelo aplicativo; avisamos assim que houver uma resposta.';

export default () => (
  <>
    <Sample title="Textos">
      <View>
        <Blocks.SectionTitle title="Últimos lançamentos" />
        <Blocks.CaptionedTitle top="Conta corrente" title="Marina Azevedo da Conceição" bottom="Agência 3476-2" />
        <Blocks.CaptionedTitle title="Só o título" />
        <Blocks.SoftDivider spaceSize="small" />
        <Blocks.MessageBox message={long} />
        <Blocks.SoftDivider spaceSize="small" />
        <Blocks.CaptionBlock caption={long} />
      </View>
    </Sample>
    <Sample title="Conclusão">
      <View>
        <Blocks.SuccessIconBlock />
        <Blocks.ParagraphBlock text={long} />
        <Blocks.SecondaryButtonBlock label="Acompanhar o pedido" />
        <Blocks.LinkBlock label="Ver todos os pedidos" onPress={() => {}} />
      </View>
    </Sample>
  </>
);
