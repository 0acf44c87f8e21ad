/**
 * Opens the entries of the menu, as customers do. This runs inside of the app, also in a browser, which gets it as text. So it can't use
 * anything from outside. `load` returns what a file of the app exports.
 */
export async function readMenu(load) {
  const { KovNavigation, routeTo } = await load('core/navigation/index.ts');
  const { KovBundleNavigation } = await load('core/bundles/index.ts');
  const { openLayers, closeOverlay } = await load('design-system/overlay/stack.ts');
  const { fetchMenuData } = await load('base/menu/useMenu.ts');
  const { executeTouchAction } = await load('base/menu/tree/menuEntries.ts');
  const { leavesOf } = await load('base/menu/tree/MenuItem.ts');
  const entries = leavesOf(await fetchMenuData());
  return {
    entries: entries.map(({ texto, acao }) => [texto, acao]),
    open: (at) => void executeTouchAction(entries[at], KovNavigation.navigation),
    // Going back could ask for a confirmation, and iPhones have no key for it.
    goHome() {
      KovBundleNavigation.goBackToLoginBundle();
      KovNavigation.reset(0, [routeTo('HomeTabContainer', {})]);
    },
    closeSheets() {
      for (const { entry } of [...openLayers()]) closeOverlay(entry.id);
    },
  };
}
