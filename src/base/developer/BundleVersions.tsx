/*
 * Shows developers which version of each bundle is installed and lets them install the server's.
 * One query loads both the list and the selection flag, and the flag helps decide which rows can
 * be pressed. Changing the flag or installing a bundle ends in a refetch, so the rows follow what
 * is stored.
 */
import { useState } from 'react';
import { BundleManager, isProductionNow } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovSwitch } from '@/ui-kit/choice/KovSwitch';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { type BundleRow, getBundlesList, isBundleSelectionEnabled, isUpdatable, setBundleSelectionFlag } from './versions';

/** Lists the bundles with the version on the phone and the one that the server offers. */
export default function BundleVersions({ navigation }: ScreenProps) {
  // The initialiser runs once, so the list, the clearing and the installs all work on the same
  // manager across renders.
  const [bundleManager] = useState(() => new BundleManager());
  const query = useAskedOnce(async () => ({
    maySelect: await isBundleSelectionEnabled(),
    bundles: await getBundlesList(bundleManager),
  }));

  // The order matters: the flag is stored and the manager cleared before the refetch, which reads
  // both again.
  async function turnSelection(isOn: boolean) {
    await setBundleSelectionFlag(isOn);
    bundleManager.clear();
    await query.refetch();
  }

  function install({ name }: BundleRow) {
    // Only a successful install reloads the list. The empty handler keeps a failure from becoming
    // an unhandled rejection.
    bundleManager.forceInstall(name, true).then(
      () => query.refetch(),
      () => {}, // the customer has already been told
    );
  }

  // In production this returns false, which React draws as nothing.
  const renderBundleSelection = (isOn: boolean) =>
    !isProductionNow() && (
      <KovSwitch withMargins={false} title="Habilitar Seleção de Bundle" value={isOn} onValueChange={turnSelection} />
    );

  const renderSimpleItem = (bundle: BundleRow, updatable: boolean) => (
    <KovSimpleItem
      key={bundle.name}
      title={bundle.reducedName}
      subtitle="Instalado"
      subtitleLineConfig={version(bundle.versaoLocal)}
      description="Servidor"
      descriptionLineConfig={version(bundle.versaoRemoto)}
      complement="Versão mínima"
      complementLineConfig={version(bundle.minRequiredVersion)}
      icon={updatable ? 'data-download-8' : 'check-circle-closed'}
      iconStyle="small"
      disabled={!updatable}
      onPress={() => install(bundle)}
    />
  );

  return (
    <ScreenContainer header={<KovNavigationHeader title="Versões dos módulos" navigation={navigation} />}>
      <Loaded query={query}>
        {({ maySelect, bundles }) => (
          <>
            {renderBundleSelection(maySelect)}
            <CardRows>{bundles.map((bundle) => renderSimpleItem(bundle, isUpdatable(bundle, maySelect)))}</CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Uses || so that an empty version also shows as dashes, like a missing one.
 */
const version = (text?: string) => ({ rightValue: text || '---', rightColor: 'highlight' }) as const;
