/*
 * Shows recent recipients as a single row of avatars. The number of columns decides how many are
 * requested, how many are drawn and how wide each one is. A press gives the recipient to
 * payRecent, together with two ways to continue: onPayment for a finished draft, or goToKey.
 */
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Avatar, initials } from '@/design-system/components/icon/Avatar';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useColumns } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { PixDraft } from '../payment/draft';
import { goToKey } from '../payment/payee/goOn';
import { payeeOfRecent } from '../payment/payee/known/known';
import { payRecent } from '../payment/payee/known/payAgain';
import { idOf, loadRecentPayees } from '../payment/payee/known/recents';

interface Props {
  navigation: Navigation;
  onPayment(draft: PixDraft): void;
}

/** The last recipients, for a quick payment. If they can't be loaded, this part is missing. */
export function RecentFaces({ navigation, onPayment }: Props) {
  const styles = useStyles(RecentFacesStyles);
  const columns = useColumns();
  // The empty default covers the time of loading as well as a failure, so the heading appears only
  // together with faces.
  const { data = [] } = useAnswer(loadRecentPayees, columns);
  // Must stay below the hooks, which have to run in the same order on each render.
  if (data.length === 0) return null;
  const way = { onPayment, goToKey: () => goToKey(navigation, {}) };
  const all = (
    <LinkNavigation
      size="small"
      label="Acessar todos"
      style={styles.link}
      onPress={() => navigation.navigate('PixRecentPayments', {})}
    />
  );
  // The width is a share of the columns, not of the recipients found. With 4 columns each face
  // takes 25%, so two recipients fill the left half and aren't stretched.
  return (
    <>
      <SectionHeading suffix={all}>Recentes</SectionHeading>
      <View style={styles.row}>
        {data.slice(0, columns).map((recent) => {
          // The || also replaces an empty name, so the initials, the hint and the label have a
          // text to work with. The label shows just the part before the first space, while the
          // hint for screen readers has the full name.
          const name = payeeOfRecent(recent).name || 'Sem nome';
          return (
            <PressArea
              key={idOf(recent)}
              feedback="opacity"
              accessibilityHint={`Fazer um Pix para ${name}`}
              style={[styles.face, { width: `${100 / columns}%` }]}
              onPress={() => void payRecent(recent, way)}
            >
              <Avatar acronym={initials(name)} />
              <Label size="small" numberOfLines={1}>
                {name.split(' ')[0]}
              </Label>
            </PressArea>
          );
        })}
      </View>
    </>
  );
}

const RecentFacesStyles = createStyles((tokens) => ({
  // The touch area is higher than the heading, so the margin compensates for it.
  link: { alignSelf: 'center', marginVertical: -12 },
  row: { flexDirection: 'row' },
  face: { alignItems: 'center', gap: tokens.SizeSpaceSmall, paddingVertical: 4, borderRadius: 16 },
}));
