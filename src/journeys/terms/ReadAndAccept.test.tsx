import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { prepareStage, press, see } from '../flow/testing';
import { ReadAndAccept } from './ReadAndAccept';

prepareStage();

test('nobody can sign before opening every document, or if the documents have changed since then', async () => {
  const onSign = vi.fn();
  const open = vi.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  const page = (data: string[]) => (
    <ReadAndAccept
      header={null}
      query={{ data, error: null, refetch() {} }}
      documentsOf={(names: string[]) => names.map((name) => ({ id: name, name, open }))}
      onSign={onSign}
    />
  );
  // What has just been unlocked only accepts presses a moment after it has been drawn.
  const moment = () => new Promise((resolve) => setTimeout(resolve, 50));
  async function tryToSign() {
    await moment();
    fireEvent.click(screen.getByRole('checkbox'));
    await moment();
    fireEvent.click(screen.getByText('Assinar'));
    return onSign.mock.calls.length;
  }

  const { rerender } = render(page([]));
  expect(await tryToSign()).toBe(0);

  rerender(page(['Contrato', 'Anexo']));
  for (const name of ['Anexo', 'Contrato', 'Contrato']) await press(name);
  await see('Falta abrir 1 documento para continuar.');
  expect(await tryToSign()).toBe(0);

  await press('Anexo');
  await vi.waitFor(() => expect(screen.getAllByText('Lido')).toHaveLength(2));
  expect(await tryToSign()).toBe(1);

  rerender(page(['Contrato', 'Anexo novo']));
  expect(await tryToSign()).toBe(1);
});
