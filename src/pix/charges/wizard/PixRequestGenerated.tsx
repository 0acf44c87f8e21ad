/*
 * Presents the QR code from the bank's answer together with the amount, purpose, summary and dates
 * of the charge. It reads everything from the draft, including the `serviceResponse` that was
 * added when the charge was sent. Whether `originalTransaction` is set decides where the customer
 * goes next: back for a changed charge, on to the details or out of the flow for a new one.
 */
import { View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { resetFromPixHome } from '../../shared/leave';
import { ChargeDates, ChargeSummary } from '../ChargeSummary';
import { isForCash, kindName } from '../charge';
import { QrCodeCard } from '../code/QrCodeCard';
import { qrFileName } from '../code/qr-actions';
import { endOfNew, purposeOf, writeTotal } from '../facts';
import { chargeFlow } from './flow';

/** Shows the code of a charge that was just created or changed. */
export default function PixRequestGenerated(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(chargeFlow, props);
  // `serviceResponse` is optional in the draft, so the fallback keeps the reads of
  // `code.idSolicitacao` below from failing.
  const { originalTransaction: original, serviceResponse: code = { idSolicitacao: '' } } = draft;

  const purpose = purposeOf(draft);
  const transaction = { codigoIdentificacaoSolicitacaoPagamento: code.idSolicitacao };
  // Opens the details of the new charge with nothing but its id.
  const follow = () => navigation.navigate('PixTransactionRequestDetails', { transaction });
  // If the charge was changed, the customer returns to its details.
  const back = () => navigation.goBack();

  // For a changed charge, closing and the button do the same. A changed charge also keeps its
  // original creation date, while a new one shows the current bank day.
  return (
    <ScreenContainer
      header={
        <NavbarHeader
          showCloseButtonOnly
          title={isForCash(draft) ? `${kindName(draft)} gerado` : 'Cobrança gerada'}
          onClose={original ? back : () => resetFromPixHome(navigation)}
        />
      }
      footer={<Button label={original ? 'Voltar para a cobrança' : 'Acompanhar pagamento'} onPress={original ? back : follow} />}
    >
      <QrCodeCard code={code} fileName={qrFileName(draft.name, code.idSolicitacao)}>
        <View accessible>
          <Title size="display" style={centred}>
            {writeTotal(draft)}
          </Title>
          {purpose && <Paragraph style={centred}>{purpose}</Paragraph>}
        </View>
      </QrCodeCard>
      <ChargeSummary charge={draft} />
      <ChargeDates createdOn={original?.createdOn ?? bankDay()} end={endOfNew(draft)} />
    </ScreenContainer>
  );
}

/**
 * `as const` keeps the type at 'center', since React Native's `textAlign` doesn't accept just any
 * string.
 */
const centred = { textAlign: 'center' } as const;
