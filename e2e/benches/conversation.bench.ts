/*
 * Checks that a long conversation opens and scrolls well, on a page built once into a folder of
 * the served build, which both tests then open.
 */
import { beforeAll, describe, expect, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { longestFrame, openOnPhone } from './frames';
import { compareStarts } from './measure';

/**
 * Messages are numbered from the newest, so this is the fifth newest. The dot keeps "Mensagem 50"
 * from matching.
 */
const isReady = () => document.body.textContent.includes('Mensagem 5.');
const pathOf = (messages: number) => `conversation/e2e/benches/conversation/index.html?messages=${messages}`;

beforeAll(() => buildPage('e2e/benches/conversation/index.html', `${inject('build')}/conversation`), 120_000);

describe('a conversation of 5,000 messages', { timeout: 300_000 }, () => {
  test('opens almost as quickly as one of 50', async () => {
    const [few, many] = await compareStarts([50, 5000].map((messages) => ({ path: pathOf(messages), isReady })));
    console.table({ '50 messages': few, '5,000 messages': many });
    expect(many.milliseconds / few.milliseconds).toBeLessThanOrEqual(1.2);
  });

  test('scrolls smoothly', async () => {
    const longest = await longestFrame(() => openOnPhone(pathOf(5000), isReady));
    console.log(`Longest frame: ${longest} ms`);
    // Processor time multiplied by four: 12 ms of work count as 48 and pass, 13 count as 52 and
    // fail.
    expect(longest).toBeLessThanOrEqual(50);
  });
});
