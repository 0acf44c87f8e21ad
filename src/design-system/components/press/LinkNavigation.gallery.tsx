/*
 * Gallery samples of `LinkNavigation` with and without an icon, in both sizes, disabled, and in
 * its light colours.
 */
import { Sample } from '../../gallery';
import { LinkNavigation } from './LinkNavigation';

const go = () => {};

/**
 * The light link has a dark sample of its own, because its colours are meant for a coloured
 * background.
 */
export default () => (
  <>
    <Sample title="LinkNavigation">
      <LinkNavigation label="Ver o extrato completo de dezembro" onPress={go} />
      <LinkNavigation label="Ver tudo" iconName="ui-chevron-small-right" iconAlign="right" onPress={go} />
      <LinkNavigation size="small" label="Ajuda" iconName="ui-support" onPress={go} />
      <LinkNavigation disabled label="Ver tudo" onPress={go} />
    </Sample>
    <Sample title="Sobre a cor do banco" dark>
      <LinkNavigation light label="Ver tudo" onPress={go} />
    </Sample>
  </>
);
