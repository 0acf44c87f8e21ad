/*
 * Shows `KovOptionList` in three states: with a bank search that can be extended, with a selected
 * option, and while loading. In the first, a footer button loads a longer list into the open
 * search through its handle.
 */
import { useRef } from 'react';
import { Sample } from '@/design-system/gallery';
import { KovButton } from '../basics/KovButton';
import { KovOptionList, type KovOptionListHandle } from './KovOptionList';
import type { OptionSection } from './option-sections';

const names = ['Banco Aurora', 'Banco do Vale', 'Caixa dos Servidores do Estado do Rio Grande do Norte', 'Nuvem Pagamentos'];
const banks: OptionSection[] = [
  { titulo: 'Mais usados', opcoes: names.map((texto, index) => ({ texto, valor: String(101 + index) })) },
];
/**
 * Keeps the first section and adds 300 generated options, enough to scroll through.
 */
const others = [
  ...banks,
  { titulo: 'Todos', opcoes: Array.from({ length: 300 }, (_, index) => ({ texto: `Banco ${index}`, valor: String(index) })) },
];
const flush = { marginHorizontal: 0 };

export default function OptionLists() {
  const list = useRef<KovOptionListHandle>(null);

  // The new options go in first, then the current text is searched again so that a filter already
  // typed applies to them too. Finally the footer goes, as there is nothing more to add.
  function showOthers() {
    const search = list.current?.OptionListSearchScreenRef;
    search?.getOptionsList(others);
    search?.performSearch(search.state.searchText);
    search?.setState({ listFooterComponent: undefined });
  }
  const more = <KovButton transparentSecondary title="VER OUTROS BANCOS" onPress={showOthers} />;

  return (
    <Sample title="KovOptionList">
      <KovOptionList
        ref={list}
        onRef={(handle) => handle.OptionListSearchScreenRef.setState({ listFooterComponent: more })}
        title="Banco"
        options={banks}
        showIcon
        searchPlaceholder="Pesquise o banco"
        style={flush}
      />
      <KovOptionList
        title="Cidade onde você nasceu"
        options={banks}
        selectedOption={{ texto: 'São José dos Campos', valor: '1' }}
        style={flush}
      />
      <KovOptionList title="Carregando" options={[]} showLoading style={flush} />
    </Sample>
  );
}
