/*
 * Shows tags and chips in the gallery, in their types, sizes and arrangements. The rows of tags
 * are built from one table of labels, so a type added there appears in both the strong and the
 * light row.
 */
import { useState } from 'react';
import { Sample } from '../../gallery';
import { Tag } from './Tag';
import { TextChip } from './TextChip';

const tags = { status: 'Em análise', success: 'Pago', critical: 'Vencido', archived: 'Arquivado', highlight: 'Novo' } as const;
/**
 * `Object.keys` returns plain strings, so the cast brings back the exact names that `type`
 * accepts.
 */
const types = Object.keys(tags) as (keyof typeof tags)[];
/**
 * Too long for one line, to show the difference: `Tag` cuts it off, `TextChip` wraps its
 * description.
 */
const long = 'Aguardando a assinatura dos demais representantes da empresa';

/**
 * Holds the list that the tags themselves don't keep. Labels are both the keys and what is
 * compared on removal, so they must differ. Removing "Pix" leaves the other two, and once the list
 * is empty nothing is drawn.
 */
function Removable() {
  const [left, setLeft] = useState(['Últimos 30 dias', 'Pix', 'Acima de R$ 100,00']);
  return left.map((label) => (
    <Tag key={label} light label={label} iconName="ui-filter" onRemove={() => setLeft(left.filter((each) => each !== label))} />
  ));
}

export default () => (
  <>
    <Sample title="Tag" row>
      {types.map((type) => (
        <Tag key={type} type={type} label={tags[type]} />
      ))}
    </Sample>
    <Sample title="Tag leve" row>
      {types.map((type) => (
        <Tag key={type} type={type} label={tags[type]} light />
      ))}
    </Sample>
    <Sample title="Que pode ser tirada" row>
      <Removable />
    </Sample>
    <Sample title="Texto longo">
      <Tag label={long} light />
      <TextChip label="Contas da casa e do condomínio" description={long} financialCategory="home" />
    </Sample>
    <Sample title="TextChip">
      <TextChip label="R$ 318,90" description="Alimentação" financialCategory="food" inverterColumn />
      <TextChip label="Impostos" description="12% do mês" financialCategory="tax" size="small" />
      <TextChip label="Vence hoje" description="2 boletos" status="warning" />
      <TextChip label="Pago" status="success" size="small" />
      <TextChip label="Vencido" description="há 3 dias" status="critical" alignRight />
      <TextChip label="Sem categoria" />
    </Sample>
  </>
);
