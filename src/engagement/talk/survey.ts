import { type ChatMessage, type Indicator, listOf } from '../session/chat-records';
import { getIndicatorByID, isOfService } from './read';

// Anyone could use these ids for their messages, so they only count if the service sent them.
export const isSurvey = (message: ChatMessage) => message.senderMessageID === 'SATISFACTION_MESSAGE' && isOfService(message);
export const isSurveyLink = (message: ChatMessage) =>
  message.senderMessageID === 'SATISFACTION_LINK_MESSAGE' && isOfService(message);

const LINK_INDICATOR = 9999;

/**
 * The survey's address comes in a separate message. It's added to a copy of the indicator, because other messages use the same
 * one.
 */
export function surveyIndicator(indicators: Indicator[], survey: ChatMessage, link?: ChatMessage): Indicator | undefined {
  const indicator = getIndicatorByID(indicators, survey.indicatorID || (link && (link.indicatorID || LINK_INDICATOR)));
  const action = survey.action || link?.action || link?.content;
  const [first, ...others] = listOf(indicator?.indicatorActions);
  return indicator && first && action ? { ...indicator, indicatorActions: [{ ...first, action }, ...others] } : indicator;
}
