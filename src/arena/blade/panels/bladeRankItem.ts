import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import { phrase } from '../../../texts/phrases';
import { showPlace } from '../../../ui/cells/medal';
import { showUser } from '../../../ui/cells/show-item';
import type { BladeRankRow } from '../records';

/** Somebody in the ranking. A tap tells more about him. */
export class bladeRankItem extends Component {
  bg!: Sprite;
  /** For odd places and for even ones. */
  bgFrame: string[] = [];
  rankSp!: Sprite;
  /** The medals of the first three. */
  bgSpriteFrame: string[] = [];
  rankLabel!: Label;
  headNode!: Node;
  HeadItem!: Prefab;
  nameLabel!: Label;
  /** The legion. */
  LmNameLabel!: Label;
  CELabel!: Label;

  private player!: BladeRankRow;

  initData(player: BladeRankRow): void {
    const { Rank, Name, GroupName, CE, HeadId, HeadPic } = player;
    this.player = player;
    this.bg.image = this.bgFrame[Rank % 2 === 0 ? 1 : 0]!;
    showPlace(this.rankSp, this.bgSpriteFrame, this.rankLabel, Rank, Rank);
    showUser(this.headNode, this.HeadItem, { HeadId, HeadPic }).scale = 0.45;
    this.nameLabel.text = Name;
    this.LmNameLabel.text = GroupName || phrase('AutoTrans.D3d3bb18');
    this.CELabel.text = CommonData.toThousands(CE);
  }

  onClickCallBack(): void {
    AudioMng.running.playButton();
    Scut.sendFrom(this, { ActionId: 2076, Id: this.player.UserId, Type: 1 });
  }
}
