import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { GatherCandidates, GatherTeams } from '../records';

/** The teams that gather, and where they go. */
export class caiTeamLayer extends LayerCommon {
  /** The last reply; null until the first one. */
  data: GatherTeams | null = null;

  initData(teams: GatherTeams): void {
    this.data = teams;
  }

  updataLayer(teams: GatherTeams): void {
    this.data = teams;
  }

  /** Lets the player choose the monsters of the team that shows. */
  openMonsterList(_candidates: GatherCandidates): void {}
}
