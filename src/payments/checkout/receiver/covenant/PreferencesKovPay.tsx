/*
 * Shows which contract is in use, lets the customer switch to another one, and lists the payment
 * methods and Pix key of the current one. The contracts and the methods are loaded separately: the
 * second query depends on the contract found by the first, and its part of the page appears only
 * once there is one. Changing the key is left to CovenantPixKeySelection.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Page } from '../shared/Page';
import { covenantId, covenantOptions, type PreferenceParams, pickCovenant, useOwnCovenant } from './current';
import { isPix, type KindEntry, loadKinds } from './kinds';
import type { Covenant } from './operations';
import { type PixKeyParams, SOURCE_SCREEN } from './pix-key';

/** The current contract, its payment methods and its Pix key. */
export default function PreferencesKovPay({ navigation, route }: ScreenProps<PreferenceParams>) {
  const { covenantNumber, onSelectCovenant } = route.params;
  const { query, covenant: current, choose } = useOwnCovenant(covenantNumber);
  // The contract's number is the query's argument, so switching contracts asks for the methods of
  // the new one. Until a contract is known, the argument is null.
  const kinds = useAnswer(loadKinds, current?.numeroConvenio ?? null);

  function pick(covenant?: Covenant) {
    // The contract is looked up by the id of the chosen option, which gives undefined if none
    // matches.
    if (!covenant) return;
    // The choice has to reach three places: the state of this screen, which takes the id, then
    // pickCovenant and the caller's callback, which both take the contract itself. Without the
    // first, the selected option and the methods below would still be those of the former
    // contract.
    choose(covenantId(covenant));
    pickCovenant(covenant);
    onSelectCovenant?.(covenant);
  }

  // Passes all methods, from which the selection screen picks the Pix entry to preselect its key.
  // The source makes that screen ask before it replaces the key, and store it for the contract
  // given here.
  const changeKey = (receiveTypeList: KindEntry[]) =>
    navigation.navigate('CovenantPixKeySelection', {
      receiveTypeList,
      receiveSourceScreen: SOURCE_SCREEN.EDIT_PIX_KEY,
      covenantNumber: current?.numeroConvenio,
      // Called after the selection screen has closed, so the message appears over the preferences.
      // It also appears if the customer confirmed the former key.
      callbackUpdatePix: ({ pixKeyName }) => showToast({ message: `Você recebe na chave ${pixKeyName}` }),
    } satisfies PixKeyParams);

  return (
    <Page title="Preferências">
      <Loaded query={query}>
        {(covenants) => (
          <>
            <SectionHeading>Convênio em uso</SectionHeading>
            <RadioButtonGroup
              accessibilityLabel="Convênio em uso"
              options={covenantOptions(covenants)}
              selectedId={current && covenantId(current)}
              onSelect={(id) => pick(covenants.find((each) => covenantId(each) === id))}
            />
          </>
        )}
      </Loaded>
      {current && (
        <Loaded query={kinds} what="as formas de recebimento">
          {(entries) => (
            <>
              <CardRows>
                {entries.filter(isPix).map(({ pixKey }) => (
                  <NavigationLine
                    key="key"
                    label="Chave Pix"
                    description={pixKey?.pixKeyName ?? 'Escolha uma para receber por Pix'}
                    prefixIconProps={{ name: 'key' }}
                    onPress={() => changeKey(entries)}
                  />
                ))}
              </CardRows>
              <CardRows title="Formas de recebimento">
                {entries.map(({ title, subtitle }) => (
                  <NavigationLine key={title} label={title} description={subtitle} />
                ))}
              </CardRows>
            </>
          )}
        </Loaded>
      )}
    </Page>
  );
}
