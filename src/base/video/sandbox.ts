/*
 * Answers findVideo in the sandbox with the same sample, whatever the id.
 */
import { answerAnyone } from '@/sandbox';
import { findVideo } from './operations';
import { sampleVideo } from './sample-video';

export const answers = [answerAnyone(findVideo, () => ({ enderecoVideo: sampleVideo }))];
