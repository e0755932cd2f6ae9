import { Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, PlayerRecord } from '../../core/records';
import type { SpeedUpInfo } from '../upgrade/records';
import type { TechBranchReply } from './records';
import type { techInfoLayer } from './techInfoLayer';
import type { techMangement } from './techMangement';
import type { upgradeSkill } from './upgradeSkill';

/** The research centre: an overview of the three branches, and the tree of each. */
export class TechCenter extends Component {
  techLayer!: techMangement;
  /** The trees, by branch. */
  techInfoLayer!: techInfoLayer;
  techGsInfoLayer!: techInfoLayer;
  techZcInfoLayer!: techInfoLayer;
  upgradeSkill!: upgradeSkill;

  /** The branch whose tree shows; 0 is the overview. */
  _tag = 0;

  override onLoad(): void {
    Scut.events.add(2215, (overview) => this.onAction2215(overview));
    Scut.events.add(2216, (branch) => this.onAction2216(branch));
    Scut.events.add(2217, () => this.refresh());
    Scut.events.add(2218, () => this.refresh());
    this.upgradeSkill.onRefused = () => this.refresh();
    Scut.events.add(2225, (info) =>
      KovData.panelLoadFunc(this, 'prefabs/techJiaSuLayer', 'initData2', info, 0),
    );
    Scut.events.add(2226, (info) => this.onFaster(info));
    Scut.events.add(2227, (info) => this.onFaster(info));
    Scut.send({ ActionId: 2215 });
    // The way back is there whatever the server says.
    const player = CommonData.getPlayerInfo();
    if (player) this.loadHeadBar(player);
  }

  private onAction2215({ Player, Items }: GameReplies[2215]): void {
    CommonData.setPlayerInfo(Player);
    this.techLayer.initData(Items);
    this.loadHeadBar(Player);
  }

  private onAction2216(branch: TechBranchReply): void {
    CommonData.setPlayerInfo(branch.Player);
    this.turnTo(branch.Type);
    this.tree?.initData(branch, this.upgradeSkill);
    this.loadHeadBar(branch.Player);
  }

  /** The research goes faster. */
  private onFaster(info: SpeedUpInfo): void {
    KovData.panelLoadFunc(this, 'prefabs/techJiaSuLayer', null, info);
    this.tree?.upDataCurUpSkill(info.BuildEndTimeStamp);
    const shown = this.upgradeSkill.node.active && this.upgradeSkill.getData();
    if (shown) this.upgradeSkill.initData(shown);
  }

  /** Brings the tree up to date, unless the player has gone on by the time of the answer. */
  private refresh(): void {
    const { _tag } = this;
    if (_tag === 0) return;
    Scut.send({ ActionId: 2216, Type: _tag }, (branch) => {
      if (this.exists && _tag === this._tag) this.onAction2216(branch);
    });
  }

  loadHeadBar(player: PlayerRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', null, player);
    KovData.panelLoadFunc(this, 'prefabs/headBarTemplate1', '_setClickFunc', () => this.ClickBack());
  }

  /** From a tree to the overview, and from there to the town. */
  ClickBack(): void {
    if (!this.tree) {
      CommonData.onShowNextScene('Home_tribal_scene');
      return;
    }
    this.upgradeSkill.onClose();
    this.turnTo(0);
    Scut.send({ ActionId: 2215 });
  }

  /** Shows the tree of a branch, or with 0 the overview, and nothing else. */
  private turnTo(branch: number): void {
    this._tag = branch;
    this.techLayer.node.active = branch === 0;
    for (const tree of this.trees) tree.node.active = tree === this.tree;
  }

  private get trees(): readonly techInfoLayer[] {
    return [this.techInfoLayer, this.techGsInfoLayer, this.techZcInfoLayer];
  }

  private get tree(): techInfoLayer | undefined {
    return this.trees[this._tag - 1];
  }
}
