import { modeOf } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { showAmounts, useAmountsShown } from '@/journeys/amounts';
import { KovNavigationHeader, type KovNavigationHeaderProps } from '@/ui-kit/header/KovNavigationHeader';

/** People are greeted by their first name, companies by their own. */
function getNickName(): string {
  const { account } = KovUser;
  const name = account?.nickname ?? '';
  return modeOf(account) === 'PJ' ? name : name.split(' ')[0];
}

type Props = Pick<KovNavigationHeaderProps, 'accessibilityFocusCallback'>;

export function HomeHeader(props: Props) {
  const shown = useAmountsShown();
  return (
    <KovNavigationHeader
      {...props}
      is35Style
      is35Home
      title={`Olá, ${getNickName()}`}
      leftButtons={{ imageName: 'rel-kov-icon', accessibilityLabel: 'Kovara', selected: true, size: 'regular' }}
      rightButtons={[
        {
          imageName: shown ? 'ui-visible' : 'ui-hidden',
          accessibilityLabel: shown ? 'Ocultar valores' : 'Mostrar valores',
          onPress: () => showAmounts(!shown),
        },
      ]}
    />
  );
}
