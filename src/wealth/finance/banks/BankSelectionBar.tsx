/*
 * Shows the linked banks as a row of buttons that can be switched on and off, a button to add a
 * bank, and a message about the synchronisation below. Pressing a bank hands it to `toggleBank`,
 * while the add button asks first and then goes on to `linkBank`. The bar keeps no state of its
 * own: banks, message and waiting all come in through `linked`.
 */
import { ScrollView, View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { useLiveRegion } from '@/design-system/accessibility';
import { SelectButtonsItem } from '@/design-system/components/choice/SelectButtonsItem';
import { IconButton } from '@/design-system/components/press/IconButton';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { ask } from '@/journeys/asking/ask';
import { selectedOf } from './institutions';
import type { RequestView } from './operations';
import { type LinkedBanks, toggleBank } from './store';
import { linkBank } from './ways';

interface Props {
  linked: LinkedBanks;
  /**
   * The bar only passes this on to `toggleBank`, together with the pressed bank.
   */
  view: RequestView;
  navigation: Navigation;
  /**
   * Called by the link behind the message, which appears only if the message has `hasMoreInfo`.
   */
  onPressMoreInfo(): void;
}

/**
 * The question comes before any navigation, so customers who decline stay where they are and
 * nothing changes.
 */
async function offerConsent(navigation: Navigation) {
  const agrees = await ask({
    lead: 'OPEN FINANCE',
    title: 'Veja todas as suas contas e cartões de outros bancos aqui!',
    text: 'Você pode adicionar seus outros bancos agora mesmo. Mostraremos seus dados assim que estiverem disponíveis.',
    yes: 'VAMOS LÁ!',
  });
  if (agrees) linkBank(navigation);
}

/** The banks whose data are shown, and the state of their synchronisation. */
export function BankSelectionBar({ linked: { banks, message, isWaiting }, view, navigation, onPressMoreInfo }: Props) {
  const styles = useStyles(BankSelectionBarStyles);
  // The message is left out while the app is waiting and when no bank is selected, for example
  // after the only bank was switched off. The whole line below then disappears.
  const shown = isWaiting || selectedOf(banks).length === 0 ? undefined : message;
  // Called even without a message, because hooks must run in the same order on each render. Its
  // props go to the view around the text.
  const synchronisation = useLiveRegion(shown?.text);
  return (
    <View>
      <View style={styles.row}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.banks}
        >
          {banks.map((bank) => (
            <SelectButtonsItem
              key={bank.brand}
              label={bank.name}
              selected={bank.selected}
              onPress={() => void toggleBank(bank, view)}
            />
          ))}
        </ScrollView>
        {!KovUser.isBrotal() && (
          <IconButton
            iconProps={{ name: 'add' }}
            accessibilityLabel="Adicionar banco"
            style={styles.add}
            onPress={() => offerConsent(navigation)}
          />
        )}
      </View>
      {shown && (
        <View {...synchronisation} style={styles.message}>
          <Caption size="small" soft style={styles.text}>
            {shown.text}
          </Caption>
          {shown.hasMoreInfo && <LinkNavigation label="Saiba mais." size="small" onPress={onPressMoreInfo} />}
        </View>
      )}
    </View>
  );
}

const BankSelectionBarStyles = createStyles((tokens) => ({
  add: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, paddingRight: tokens.SizeSpaceRegular },
  banks: { gap: tokens.SizeSpaceSmall, paddingLeft: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceXsmall },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSmall,
    minHeight: 32,
    paddingHorizontal: tokens.SizeSpaceRegular,
  },
  text: { flex: 1 },
}));
