import type { Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { headBarTemplate1 } from '../../../ui/UIControls/headBarTemplate1';
import type { GatherCandidates } from '../records';
import { caiBtnSelect } from './caiBtnSelect';
import type { caiTeamLeft } from './caiTeamLeft';
import type { caiTeamRight } from './caiTeamRight';
import { bindingData, type ShownTeam, type TargetedTeams } from './gather-teams';
import type { modifyTeamName } from './modifyTeamName';
import { TeamRequests } from './TeamRequests';

/** The teams that gather: one of them in two panels, who belongs to it and where it goes. */
export class caiTeamLayer extends LayerCommon {
  /** A tab for each team that there can be. */
  btnSelectLayer!: Node;
  caiTeamLeft!: caiTeamLeft;
  caiTeamRight!: caiTeamRight;
  modifyTeamName!: modifyTeamName;
  headBar!: headBarTemplate1;

  /** Null until the server has told of the teams. */
  data: ShownTeam[] | null = null;
  readonly requests = new TeamRequests();
  /** What comes next is the answer to a wish of the player. */
  private isAnswered = false;

  override onLoad(): void {
    super.onLoad();
    this.caiTeamLeft.requests = this.requests;
    this.caiTeamRight.requests = this.requests;
    this.caiTeamRight.preview = (team) => this.caiTeamLeft.initData(team);
    this.every(1, () => {
      this.caiTeamLeft.updataTime();
      this.caiTeamRight.updataTime();
    });
  }

  override onEnable(): void {
    this.headBar.initData(CommonData.getPlayerInfo() ?? undefined);
    this.headBar._setClickFunc(() => this.onClose());
  }

  /** Shows the teams to a player who has just asked for them. */
  initData(teams: TargetedTeams): void {
    this.isAnswered = false;
    this.data = bindingData(teams);
    this.showTabs();
    this.showPanels();
  }

  /** Shows what has changed. A player who chooses monsters meanwhile goes on, unless this is what he has waited for. */
  updataLayer(teams: TargetedTeams): void {
    if (this.isAnswered || !this.caiTeamRight.isChoosing) {
      this.initData(teams);
      return;
    }
    const TeamId = this.caiTeamRight.rData?.TeamId ?? 0;
    this.data = bindingData({ ...teams, TeamId });
    this.showTabs();
  }

  /** A team may be back before its time. */
  refresh(): void {
    if (this.shown) this.requests.refresh(this.shown.TeamId);
  }

  /** For who hears the replies to the player's wishes, with what brings the window up to date. */
  follow(outcome: Promise<unknown>): void {
    this.isAnswered = true;
    this.requests.follow(outcome);
  }

  /** Lets the player choose the monsters of the team that shows. */
  openMonsterList(candidates: GatherCandidates): void {
    const { shown } = this;
    // On a slow line he may look at a team that is out by now.
    if (shown?.State === 0) this.caiTeamRight.openMonsterList(candidates, shown);
  }

  onClickBtn({ node }: { node: Node }): void {
    const { data } = this;
    const chosen = data?.[this.btnSelectLayer.children.indexOf(node)];
    if (!data || !chosen) return;
    AudioMng.running.playButton();
    for (const team of data) team.open = team === chosen ? 1 : 0;
    this.showTabs();
    this.showPanels();
  }

  /** The list of monsters by power, and by load. */
  onClickCEHero(): void {
    this.caiTeamRight.listMonsters(0);
  }

  onClickFZHero(): void {
    this.caiTeamRight.listMonsters(1);
  }

  onModifyBtn(): void {
    if (!this.data) return;
    AudioMng.running.playButton();
    this.modifyTeamName.node.active = true;
    this.modifyTeamName.initData(this.data);
  }

  private get shown(): ShownTeam | undefined {
    return this.data?.find(({ open }) => open === 1);
  }

  private showTabs(): void {
    for (const [slot, node] of this.btnSelectLayer.children.entries()) {
      const team = this.data?.[slot];
      const tab = node.need(caiBtnSelect);
      if (team) tab.initData(team);
      else tab.noOpen(slot);
    }
  }

  private showPanels(): void {
    const { shown } = this;
    if (!shown) return;
    this.caiTeamLeft.initData(shown);
    this.caiTeamRight.initData(shown);
  }
}
