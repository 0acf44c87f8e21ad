/*
 * Shows the company's balance and the ways to use it, or an invitation to join the points
 * programme. A total of null means that the company doesn't take part; a total of 0 is a real
 * balance and still shows the list, which is why the check is for null and not for a falsy value.
 * The entries are constants that carry their own navigation step, and the component only supplies
 * the navigation object.
 */
import type { Given, Navigation, ScreenName, ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type Entry, EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { writePoints } from '@/journeys/source';
import { useCompanyPoints } from './programme';

/**
 * Takes the screen and its params first and the navigation object later, so the entries can be
 * built once outside the component. Given ties the params to the screen's name: RedeemPoints gets
 * its programme here, while BenefitList is listed without params.
 */
const place =
  <Name extends ScreenName>(name: Name, ...params: Given<Name>) =>
  (navigation: Navigation) =>
    navigation.navigate(name, ...params);

const uses: Entry[] = [
  {
    id: 'benefits',
    label: 'Trocar por benefícios',
    description: 'Vales e serviços para a empresa',
    iconName: 'rewards-gift',
    target: place('BenefitList'),
  },
  {
    id: 'Pontara',
    label: 'Passar para o Pontara',
    description: 'Para quem trabalha na empresa',
    iconName: 'data-transfer',
    target: place('RedeemPoints', { programme: 'Pontara' }),
  },
  {
    id: 'Dotz',
    label: 'Passar para o Dotz',
    description: 'Para quem participa do programa parceiro',
    iconName: 'data-transfer',
    target: place('RedeemPoints', { programme: 'Dotz' }),
  },
  {
    id: 'shop',
    label: 'Loja de benefícios',
    description: 'Na página da Minutrade',
    iconName: 'fin-kov-store',
    target: place('PartnerShop'),
  },
];

/** The company's points, and ways to use them. */
export default function CompanyPointsHome({ navigation }: ScreenProps) {
  const points = useCompanyPoints();
  return (
    <ScreenContainer header="Pontos da empresa">
      <Loaded shape="amount" query={points}>
        {(total) =>
          total === null ? (
            <Message
              iconName="vote-star"
              title="A empresa ainda não participa"
              text="Peça ao gerente da conta para entrar no programa de pontos e comece a juntar."
              action={talkToUs}
            />
          ) : (
            <>
              <AmountHead amount={writePoints(total)} text="Disponíveis para a empresa" />
              <EntryList entries={uses} navigation={navigation} />
            </>
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}
