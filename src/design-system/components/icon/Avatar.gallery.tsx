/*
 * Shows avatars with a caption, a right view, each size, and a name long enough to wrap. The
 * second sample has the square bank form and an empty acronym, which leads to the person symbol,
 * beside the brand mark and badges.
 */
import { Sample } from '../../gallery';
import { Avatar } from './Avatar';
import { Badge } from './Badge';
import { BrandMark } from './BrandMark';
import { Icon } from './Icon';

export default () => (
  <>
    <Sample title="Pessoa">
      <Avatar
        isOwn
        label="Marina Azevedo"
        caption="Agência 3476-2 · Conta 58.120-9"
        rightView={<Icon name="ui-chevron-small-right" />}
      />
      <Avatar size="small" label="Paulo Menezes" />
      <Avatar size="large" acronym="MA" label="Marina Azevedo da Conceição Albuquerque de Souza" description="Conta corrente" />
    </Sample>
    <Sample title="Banco, marca e sem nome" row>
      <Avatar kind="bank" acronym="BA" />
      <Avatar kind="person" acronym="" />
      <BrandMark />
      <Badge label="Novo" />
      <Badge label={12} />
      <Badge />
    </Sample>
  </>
);
