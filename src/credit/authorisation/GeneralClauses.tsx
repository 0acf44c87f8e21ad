import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { noticeUncertain, order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage, type CreditPageProps } from '../shared/CreditPage';
import { joinLines } from '../shared/joinLines';
import { shareClauses } from './clauses';
import { acceptGeneralClauses, getGeneralClauses } from './operations';

interface Props extends Pick<CreditPageProps, 'heading' | 'progress' | 'onClose' | 'button'> {
  /** For back ends that record the agreement in their own way. */
  adhere?(): Promise<object>;
  onAccepted(): void;
}

/** The general terms for all of the bank's loans. Each customer agrees to them once. */
export function GeneralClauses({ adhere = () => acceptGeneralClauses(), onAccepted, ...page }: Props) {
  const query = useAnswer(getGeneralClauses);

  async function accept() {
    const done = await order({ send: adhere, showsEnding: false, tellUnknown: noticeUncertain });
    if (done) onAccepted();
  }
  return (
    <CreditPage
      {...page}
      title="Cláusulas gerais do crédito"
      footer={query.data && <Button label="Aceitar e continuar" width="auto" onPress={() => void accept()} />}
    >
      <Loaded query={query}>
        {({ listaTextoTermo }) => (
          <>
            <Paragraph>{joinLines(listaTextoTermo)}</Paragraph>
            <CardRows>
              <NavigationLine
                label="Salvar ou compartilhar"
                prefixIconProps={{ name: 'ui-share' }}
                onPress={() => void shareClauses()}
              />
            </CardRows>
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
