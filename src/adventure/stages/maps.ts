import { type Component, type Node, type Spine, scenes } from '#engine';
import type { newStateCopy } from './newStateCopy';
import type { newCopy } from './older/newCopy';

/** What a stage uses of the map that it lies on. */
export interface StageMap extends Component {
  /** What the badges of boss stages are copies of. */
  stageBossItem: Node;
  /** The player's figure, which stands at the stage in progress. */
  playerSke: Spine;
  /** The furthest open stage of the normal and of the elite side. */
  maxNorStageId: number;
  maxEtStageId: number;
  /** Tells about a stage. */
  DetailBox: Node;
}

/** The running stage map. Its parts cannot import it, since it imports them. */
export function stageMap(): newStateCopy {
  return scenes.running.at('Canvas').need<newStateCopy>('newStateCopy');
}

/** The older map, where that is the one that runs. */
export function olderMap(): newCopy | null {
  return scenes.running.find('Game')?.get<newCopy>('newCopy') ?? null;
}
