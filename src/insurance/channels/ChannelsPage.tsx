import { useQuery } from '@tanstack/react-query';
import { KovLinking } from '@/core/files';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { LinkLine } from '../kit/LinkLine';
import type { Channel, Channels } from './channels';

interface Props {
  /** The product whose insurer this is. */
  product: string;
  load(): Promise<Channels>;
}

export function ChannelsPage({ product, load }: Props) {
  const query = useQuery({ queryKey: ['insurer channels', product], queryFn: load }, queryClient);
  return (
    <ScreenContainer header={<NavbarHeader title="Fale com a seguradora" />}>
      <Loaded query={query} shapes={1}>
        {({ title, subtitle, contacts }) => (
          <>
            <Title>{title}</Title>
            {subtitle && <Paragraph>{subtitle}</Paragraph>}
            <CardRows>
              {contacts.map((contact) => (
                <LinkLine
                  key={contact.id}
                  icon={contact.icon}
                  label={contact.title}
                  description={[contact.subtitle, contact.description].filter(Boolean).join('\n')}
                  onPress={() => reach(contact)}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

const reach = ({ url, subtitle }: Channel) => run(() => KovLinking.openURL(url ?? `tel:${subtitle}`));
