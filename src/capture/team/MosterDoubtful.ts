import { MosterEmbattleItem } from './MosterEmbattleItem';

declare module '../../core/panels' {
  interface Panels {
    MosterDoubtful: MosterDoubtful;
  }
}

/** The choice of a team against another player. */
export class MosterDoubtful extends MosterEmbattleItem {}
