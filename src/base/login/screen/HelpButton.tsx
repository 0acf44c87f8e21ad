import { openScreen } from '../flow/other-screens';
import { BrandButton } from './BrandButton';

/** Who can't log in needs the bank's phones most. */
export const HelpButton = () => (
  <BrandButton kind="text" label="Serviços e ajuda" onPress={() => openScreen('ContainerAppsScreen', { withBackButton: true })} />
);
