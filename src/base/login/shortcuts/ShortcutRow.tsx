/*
 * Shows the shortcuts that suit the selected account, in a row that wraps when there are too many.
 * The usual ones come from a query and are filtered by kind of account and by what their target
 * needs. The chat's shortcut follows later through its own hook and is put last. A press hands
 * over the account and both callbacks, so that each shortcut decides whether to log in or to
 * select another account.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { missingNeed } from '@/core/bundles';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { useAnswer } from '@/core/query';
import { untilLoaded } from '@/core/state';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { useColumns } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import type { Shortcut } from './shortcuts';

interface Props {
  account: AccountRecord;
  /** Starts the login, for shortcuts that need one. */
  onLogIn(): void;
  /** Called when the customer selects another account. */
  onChoose(account: AccountRecord): void;
}

/**
 * Milliseconds before the chat's code and request start, which keeps them out of the way of the
 * login itself.
 */
const LOGIN_IS_USABLE = 2000;

const findShortcuts = async () => (await untilLoaded(() => import('./shortcuts'))).findShortcuts();

/** Shortcuts below the login. */
export default function ShortcutRow({ account, onLogIn, onChoose }: Props) {
  const { ColorBackgroundEmphasisDefault } = useTokens();
  const mode = modeOf(account);
  const { data: usual = [], refetch } = useAnswer(findShortcuts, undefined, {
    // A shortcut without modes defaults to the current one and so suits every account. The filter
    // runs on the cached answer, so another account needs no new query.
    select: (all) =>
      all.filter(({ modes = [mode], leadsTo }) => modes.includes(mode) && !missingNeed({ target: leadsTo }, account)),
  });
  // Whatever subscribe returns becomes the effect's cleanup. The badge event fetches the shortcuts
  // again, which updates their news dots.
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_LOGIN_MESSAGES_BADGE, {}, () => void refetch()), [refetch]);
  const chat = useChatShortcut(account);
  const shortcuts = chat ? [...usual, chat] : usual;
  const columns = useColumns();
  // Spreads the shortcuts over two rows if the columns allow it. With 4 columns, 6 shortcuts give
  // min(4, 3) = 3 per row, so 33% each; 10 give min(4, 5) = 4, so 25% each and three rows. If all
  // fit into the columns, share is false and they divide one row.
  const inTwoRows = Math.ceil(shortcuts.length / 2);
  const share = shortcuts.length > columns && { flexBasis: `${Math.floor(100 / Math.min(columns, inTwoRows))}%` as const };
  return (
    <View style={row}>
      {shortcuts.map(({ label, iconName, hasNews, open }) => (
        <PressArea
          key={label}
          accessibilityLabel={hasNews ? `${label}, há novidades` : label}
          feedback="opacity"
          debounceTime={500}
          onPress={() => open(account, onLogIn, onChoose)}
          style={[shortcut, share || inOneRow]}
        >
          <View style={square}>
            <Icon name={iconName} color="white" />
            {hasNews && <View style={[dot, { backgroundColor: ColorBackgroundEmphasisDefault }]} />}
          </View>
          <Label size="small" color="white" style={{ textAlign: 'center' }}>
            {label}
          </Label>
        </PressArea>
      ))}
    </View>
  );
}

/** The chat's shortcut needs a request, so the others don't wait for it. */
function useChatShortcut(account: AccountRecord) {
  // The account is stored with its shortcut, because the answer may belong to one that is no
  // longer selected.
  const [found, setFound] = useState<{ account: AccountRecord; shortcut?: Shortcut }>();
  useEffect(() => {
    const find = () => untilLoaded(() => import('./chat')).then(({ findChatShortcut }) => findChatShortcut(account));
    const show = (shortcut?: Shortcut) => setFound({ account, shortcut });
    // A failure is ignored on purpose: the row then simply stays without the chat.
    const timer = setTimeout(() => find().then(show, () => {}), LOGIN_IS_USABLE);
    // Cancels only a timer that hasn't fired. A request already under way still answers, which the
    // comparison below takes care of.
    return () => clearTimeout(timer);
  }, [account]);
  // Compares by identity, so a previous account's shortcut disappears in the very render that
  // brings the new account.
  return found?.account === account ? found.shortcut : undefined;
}

const row = { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, justifyContent: 'center', marginTop: 20 } as const;
const inOneRow = { flex: 1, maxWidth: 96 };
const shortcut = { alignItems: 'center', gap: 8, paddingVertical: 4, borderRadius: 12 } as const;
const dot = { position: 'absolute', top: 10, right: 10, width: 10, height: 10, borderRadius: 5 } as const;
const square = {
  width: 52,
  height: 52,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 16,
  backgroundColor: 'rgba(255, 255, 255, 0.14)',
} as const;
