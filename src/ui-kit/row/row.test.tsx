import { act, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { IconCardTextsReversed, KovSimpleItem } from '.';

describe('KovSimpleItem', () => {
  it("shows the content of its lines, and prefers the value from the title's line", () => {
    const { container } = render(
      <KovSimpleItem
        title="Limite"
        subtitle=""
        description="usado"
        value={{ text: 'R$ 9,00' }}
        titleLineConfig={{ rightValue: 0 }}
        descriptionLineConfig={{ rightValue: '12,00', rightBalanceValue: true }}
      />,
    );
    expect(container.textContent).toBe('Limite0usadoR$ 12,00');
  });

  it('is only a button while it can be pressed', () => {
    const onPress = vi.fn();
    const { rerender } = render(<KovSimpleItem title="Extrato" />);
    expect(screen.queryByRole('button')).toBeNull();
    rerender(<KovSimpleItem title="Extrato" onPress={onPress} disabled />);
    act(() => screen.getByRole('button').click());
    expect(onPress).not.toHaveBeenCalled();
    rerender(<KovSimpleItem title="Extrato" onPress={onPress} />);
    act(() => screen.getByRole('button', { name: 'Extrato' }).click());
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

describe('IconCard', () => {
  it('shows an image that a server sends with line breaks', () => {
    const onPress = vi.fn();
    const { container } = render(
      <IconCardTextsReversed name={'data:image/png;base64,AAAA\r\nBBBB'} label="Ver" texts={['um']} onPress={onPress} />,
    );
    expect(container.innerHTML).toContain('data:image/png;base64,AAAABBBB');
    act(() => screen.getByText('Ver').click());
    expect(onPress).toHaveBeenCalledOnce();
  });
});
