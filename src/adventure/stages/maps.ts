import { scenes } from '#engine';
import type { newStateCopy } from './newStateCopy';
import type { newCopy } from './older/newCopy';

/** The running stage map. Its parts cannot import it, since it imports them. */
export function stageMap(): newStateCopy {
  return scenes.running.at('Canvas').need<newStateCopy>('newStateCopy');
}

/** The older map, where that is the one that runs. */
export function olderMap(): newCopy | null {
  return scenes.running.find('Game')?.get<newCopy>('newCopy') ?? null;
}
