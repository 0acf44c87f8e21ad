import { render, screen } from '@testing-library/react';
import { Platform, type TextProps } from 'react-native';
import { expect, it, onTestFinished, vi } from 'vitest';
import { Caption, Label, Paragraph } from '.';

// Browsers don't know `accessible`, so the test makes it visible.
vi.mock('react-native', async (original) => {
  const platform = await original<typeof import('react-native')>();
  const Text = ({ accessible, ...props }: TextProps) => <platform.Text {...props} id={accessible ? 'accessible' : undefined} />;
  return { ...platform, Text };
});

it("a label that isn't accessible is skipped by screen readers", () => {
  render(
    <>
      <Label>lido</Label>
      <Label accessible={false}>só visto</Label>
    </>,
  );
  expect(['lido', 'só visto'].map((text) => screen.getByText(text).getAttribute('aria-hidden'))).toEqual([null, 'true']);
});

it('on Android, texts are left to the row or button around them, which would otherwise have no name', () => {
  const { OS } = Platform;
  onTestFinished(() => void Object.assign(Platform, { OS }));
  Platform.OS = 'android';
  const { container } = render([Caption, Label, Paragraph].map((Text, index) => <Text key={index}>Extrato</Text>));
  expect(container.textContent).toBe('ExtratoExtratoExtrato');
  expect(container.querySelector('#accessible')).toBeNull();
});
