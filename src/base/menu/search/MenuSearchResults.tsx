/*
 * Gathers the results for one search text from two sources, the customer's menu and the app's
 * services. Suggestions come first, then the matching sections of the menu, then the remaining
 * services. An entry already shown higher up is left out below, compared by its label. If all
 * three are empty, a message and the ways to talk to the bank take their place.
 */
import { Fragment, useMemo } from 'react';
import type { Navigation } from '@/core/navigation';
import { matchesText } from '@/design-system/search/matchesText';
import { type Entry, EntryList, useEntries } from '@/journeys/entries';
import { useBack } from '@/journeys/flow/useBack';
import { Message } from '@/journeys/pages/Message';
import { appSections } from '../services/apps';
import { TALK_TO_US } from '../services/attendance';
import { MenuAccordionItem } from '../services/MenuAccordionItem';
import { optimizeMenuForSearch } from '../tree/keys';
import { type KeyedMenuItem, leavesOf, type MenuItem } from '../tree/MenuItem';
import { menuEntries } from '../tree/menuEntries';
import { searchMenu } from '../tree/search';
import { suggestionsFrom } from '../tree/suggest';

interface Props {
  menu: MenuItem[];
  searchText: string;
  navigation: Navigation;
  /** Expands a group inside the results. In the menu's tab, groups have their own screen. */
  unfolds?: boolean;
  onClear(): void;
}

/** Some aren't for every customer. */
const allServices = appSections.flatMap(({ entries }) => entries);

/** The menu has some services too, under the same name. */
const isMissingIn =
  (entries: Entry[]) =>
  ({ label }: Entry) =>
    !entries.some((each) => each.label === label);

/** Results from the menu, the services and the help. */
export default function MenuSearchResults({ menu, searchText, navigation, unfolds = false, onClear }: Props) {
  useBack(onClear);
  const keyed = useMemo(() => optimizeMenuForSearch(menu), [menu]);
  const usable = useEntries(allServices);
  const entriesOf = (items: MenuItem[]) => menuEntries(items, navigation, 'Menu Search');
  // The suggestions are prepared once per menu, not per keystroke. They cover all services, even
  // those this customer can't use, so each search has to filter them again.
  const { inMenu, suggest } = useMemo(() => {
    const inGroup = (group: KeyedMenuItem) =>
      menuEntries(leavesOf([group]), navigation, 'Menu Search').map((entry) => ({ ...entry, group: group.texto }));
    const inMenu: Entry[] = keyed.flatMap(inGroup);
    return { inMenu, suggest: suggestionsFrom([...inMenu, ...allServices]) };
  }, [keyed, navigation]);
  const services = usable.filter(isMissingIn(inMenu));
  // Menu entries always pass. A service passes only if the customer may use it and the menu has
  // none of that name. `includes` compares objects, so this relies on `useEntries` handing back
  // the same ones, not copies.
  const suggested = suggest(searchText, (entry) => !allServices.includes(entry) || services.includes(entry));
  const isOther = isMissingIn(suggested);
  const sections = useMemo(() => searchMenu(keyed, searchText, unfolds), [keyed, searchText, unfolds]);
  const apps = services.filter(({ label, description }) => matchesText(searchText, label, description)).filter(isOther);

  // `sections` is counted before `isOther` thins it out. A section can only lose entries to a
  // suggestion, so the page is never blank without the message.
  const foundNothing = !suggested.length && !sections.length && !apps.length;
  return (
    <>
      {foundNothing && (
        <Message
          iconName="ui-search"
          title={`Não encontramos “${searchText.trim()}”`}
          text="Tente outra palavra ou fale com a gente."
          action={{ label: 'Limpar busca', onPress: onClear }}
        />
      )}
      <EntryList title="Sugestões" entries={suggested} navigation={navigation} />
      {sections.map(({ title, key, data }) => {
        // An item without `acao` opens nothing itself, so it's a group. When unfolding, groups
        // leave the plain list and become accordions, open from the start if there is just one
        // section.
        const groups = unfolds ? data.filter(({ acao }) => !acao) : [];
        return (
          <Fragment key={key}>
            <EntryList
              title={title}
              entries={entriesOf(data.filter((item) => !groups.includes(item))).filter(isOther)}
              navigation={navigation}
            />
            {groups.map((group) => (
              <MenuAccordionItem
                key={group.key}
                title={group.texto ?? title}
                entries={entriesOf(leavesOf(group.subitemDeMenu))}
                navigation={navigation}
                startsOpen={sections.length === 1}
              />
            ))}
          </Fragment>
        );
      })}
      <EntryList title="Serviços e ajuda" entries={foundNothing ? TALK_TO_US : apps} navigation={navigation} />
    </>
  );
}
