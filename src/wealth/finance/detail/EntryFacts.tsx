/*
 * Shows the facts of one entry and the ways to organise it: category, name, division, tax group
 * and visibility. The loaded detail provides most of it, but whether the entry has been divided
 * takes a second query, so the rows about divisions can change once that has answered. Each action
 * is handed the entry or its key and does its own asking and sending, and this component keeps no
 * state.
 */
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { categoryLook } from '../categories/look';
import { recategorize } from '../categories/recategorize';
import { useDivided } from '../divisions/DivisionScreen';
import { divide, openDivisions } from '../divisions/ways';
import { centsOf, inRequest, natureOf, signedCents } from '../entries/entry';
import { bankName, isOfOwnBank, sourceText, transactionType, withSign } from '../entries/texts';
import { chooseTaxGroup, getIRGroupLabel } from '../tax/groups';
import { hide, rename } from './actions';
import type { EntryDetail } from './operations';

interface Props {
  entry: EntryDetail;
  navigation: Navigation;
  /**
   * Set if the list of parts lies right below this screen, so that going back is enough to reach
   * it.
   */
  fromDivisions?: boolean;
}

/**
 * An entry can be a part of another one, in which case `divided` holds the key of the original, or
 * a whole that may have parts of its own. The rows below depend on which of these it is.
 */
export function EntryFacts({ entry, navigation, fromDivisions }: Props) {
  const { codigoTipoTransacao, divided } = entry;
  const { iconName, color } = categoryLook(entry.codigoGrupoCategoriaTransacao, entry.codigoCorGrupoCategoria);
  // Undefined for an entry without a bank. The origin row then says that the customer added it,
  // and the advice to contact the bank is left out.
  const from = bankName(entry);
  const source = sourceText(entry);
  const type = transactionType(codigoTipoTransacao);
  // The entry itself doesn't say if it has been divided.
  const { data: whole } = useDivided(divided ? null : inRequest(entry));
  // False until the query has answered, so a divided entry may first offer "Dividir lançamento"
  // and then switch to "Ver divisões".
  const hasParts = Boolean(whole?.listaDivisao.length);
  // Covers both sides of a division: being a part, or having parts.
  const isDivided = divided !== undefined || hasParts;
  // Going back avoids opening a second copy of the list above the first. Otherwise the list
  // belongs to the original, so a part passes `divided` and a whole passes itself.
  const seeDivisions = () => (fromDivisions ? navigation.goBack() : openDivisions(divided ?? entry, navigation));

  // Origin "9" changes two rows: the transaction type is left out, and the source is labelled as a
  // card instead of an account. The amount before the division appears only for a whole with
  // parts, and takes its sign from this entry's nature.
  return (
    <>
      <AmountHead amount={withSign(centsOf(entry))} text={entry.textoDescricaoTransacao} />
      <CardRows>
        {codigoTipoTransacao !== undefined && entry.codigoOrigemTransacao !== '9' && (
          <SimpleLine label={type.label} prefixIconProps={{ name: type.iconName }} />
        )}
        <SimpleLine label="Data" value={DateUtil.format(entry.dataTransacao)} />
        <SimpleLine label="Origem" value={from ?? 'Adicionado por você'} />
        {source.text !== '' && (
          <SimpleLine
            label={entry.codigoOrigemTransacao === '9' ? 'Cartão' : 'Conta'}
            value={source.text}
            accessible
            accessibilityLabel={source.spoken}
          />
        )}
        {hasParts && (
          <SimpleLine
            label="Valor antes de dividir"
            value={withSign(signedCents(whole?.valorTransacaoOriginal, natureOf(entry)))}
          />
        )}
      </CardRows>
      <CardRows title="Organize">
        <NavigationLine
          label="Categoria"
          description={[entry.nomeGrupo, entry.nomeCategoria].filter(Boolean).join(' • ')}
          prefixIconProps={{ name: iconName, color }}
          onPress={() => void recategorize(entry)}
        />
        <NavigationLine label="Renomear" prefixIconProps={{ name: 'ui-edit' }} onPress={() => void rename(entry)} />
        <NavigationLine
          label={isDivided ? 'Ver divisões' : 'Dividir lançamento'}
          description={divided && 'Este lançamento é parte de outro'}
          prefixIconProps={{ name: 'banking-spendings' }}
          onPress={isDivided ? seeDivisions : () => divide(entry, navigation)}
        />
        {/* The list of divisions, from which the customer may come, has its own way there. */}
        {divided && !fromDivisions && (
          <NavigationLine
            label="Ver lançamento original"
            prefixIconProps={{ name: 'file-dollar' }}
            onPress={() => navigation.push('Details', { event: divided })}
          />
        )}
        <NavigationLine
          label="Imposto de renda"
          description={getIRGroupLabel(entry.indicadorTransacaoImpostoRenda)}
          prefixIconProps={{ name: 'cf-tax' }}
          onPress={() => chooseTaxGroup(entry)}
        />
        <Switch
          label="Ocultar do Tesvar"
          description="Este gasto não será contabilizado nas contas e gráficos do Tesvar"
          value={isYes(entry.indicadorOcultarTransacao)}
          onValueChange={(isHidden) => void hide(entry, isHidden)}
        />
      </CardRows>
      {from !== undefined && !isOfOwnBank(entry) && (
        <Note>Caso tenha dúvidas sobre este lançamento, entre em contato com o banco de origem indicado.</Note>
      )}
    </>
  );
}
