/*
 * Tests the error sheet, the shortening of long numbers and the choice of reasons for a rating.
 * The sheet is tried through a small screen of its own, the other two with plain values.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { readSurvey, showTags } from '../rating/survey';
import { ErrorSheetState } from './ErrorSheetState';
import { TruncatedNumberText } from './TruncatedNumberText';

/**
 * The id from the state has to reach the sheet, because the state opens the sheet by that id.
 */
function PaymentScreen() {
  const [message, id, setError] = ErrorSheetState();
  return (
    <>
      <button type="button" onClick={() => setError('KoviibException: Provedor retornou erro: Pague até 08:00')}>
        pay
      </button>
      <KovBottomSheet id={id}>
        <KovBottomSheet.Info description={message} primaryButtonTitle="ENTENDI" />
      </KovBottomSheet>
      <OverlayHost />
    </>
  );
}

test("every failure opens the sheet, even a repeated one, with the server's message", async () => {
  render(<PaymentScreen />);
  // The second round sets an equal message. It still opens the sheet, since the state gets a new
  // object each time.
  for (let time = 0; time < 2; time++) {
    fireEvent.click(screen.getByText('pay'));
    await screen.findByText('Pague até 08:00');
    fireEvent.click(screen.getByText('ENTENDI'));
    // Without this wait, the next round could find the text of the sheet that is still closing.
    await vi.waitFor(() => expect(screen.queryByText('Pague até 08:00')).toBeNull());
  }
});

test('shortens a number that is too long for its line', () => {
  // 28 characters still fit, while 29 are cut to 28 and three dots. The digits are passed as text,
  // because a number of this size would be printed with an exponent.
  render([28, 29].map((length) => <TruncatedNumberText key={length} number={'1'.repeat(length)} />));
  screen.getByText('1'.repeat(28));
  screen.getByText(`${'1'.repeat(28)}...`);
});

test("offers the reasons that belong to the number of stars, in the survey's order", () => {
  // A link without a number of stars belongs to no rating, so code 7 appears only for 5 stars.
  const link = (item: number | undefined, code: number) => ({
    numeroItemEscalaPesquisaLista: item,
    codigoTipoMotivoSelecaoLista: code,
  });
  const survey = readSurvey(
    JSON.stringify({
      pesquisaAvaliacaoAtendimento: {
        relacaoEstrelaTag: [link(2, 9), link(undefined, 7), link(2, 8), link(5, 7), link(2, 9)],
        arrayNumTxtTags: [7, 8, 9].map((codigoTipoMotivoSelecao) => ({ codigoTipoMotivoSelecao })),
      },
    }),
  );
  const codes = (stars: number) => showTags(survey, stars).map((tag) => tag.codigoTipoMotivoSelecao);
  // For 2 stars the links name 9, 8 and 9, and showTags keeps both their order and the duplicate.
  expect([2, 5, 0].map(codes)).toEqual([[9, 8, 9], [7], []]);
  expect(showTags(readSurvey('torn {'), 2)).toEqual([]);
});
