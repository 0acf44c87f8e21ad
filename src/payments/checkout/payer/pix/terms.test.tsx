import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { DisclaimerFooter } from './DisclaimerFooter';

test('the links in a disclaimer open its terms, if there are any', () => {
  const navigation = { navigate: vi.fn(), goBack: vi.fn() };
  vi.spyOn(KovNavigation, 'navigation', 'get').mockReturnValue(navigation as any);
  const description = [{ text: 'Ao continuar, você aceita os ' }, { type: 'link', text: 'termos' }, null];
  const { rerender } = render(<DisclaimerFooter description={description} />);
  expect(screen.queryByRole('link')).toBeNull();

  rerender(<DisclaimerFooter description={description} base64pdf="JVBERi0x" />);
  screen.getByRole('link').click();
  const [route, params] = navigation.navigate.mock.lastCall ?? [];
  expect([route, params.resource, params.rigthButtonLabel]).toEqual(['DocumentPreviewScreen', 'JVBERi0x', 'OK']);
  params.rigthButtonAction();
  expect(navigation.goBack).toHaveBeenCalledOnce();
});
