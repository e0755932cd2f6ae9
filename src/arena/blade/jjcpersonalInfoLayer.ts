import { harmless, type Label, type Node, type Prefab, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { newMonsItem } from '../../ui/cells/newMonsItem';
import { showUser } from '../../ui/cells/show-item';
import { nameWithLegion } from '../../ui/information/player-texts';

const MONSTER_SCALE = 0.85;

/** Another player of the blade arena, and his monsters. */
export class jjcpersonalInfoLayer extends LayerCommon {
  /** The cell of a monster, and the factory of heads. */
  Item!: Prefab;
  HeadItem!: Prefab;
  HeadNode!: Node;
  NameLabel!: RichText;
  CENum!: Label;
  PetNode!: Node;

  private player: RivalRecord | null = null;

  initData({ Items: [player] }: { Items: RivalRecord[] }): void {
    if (!player) return;
    this.node.active = true;
    this.player = player;
    showUser(this.HeadNode, this.HeadItem, player);
    this.NameLabel.text = harmless(nameWithLegion(player));
    this.CENum.text = CommonData.toThousands(player.RivalCE);
    this.PetNode.destroyChildren();
    for (const pet of player.pets ?? []) {
      const cell = this.Item.create();
      cell.scale = MONSTER_SCALE;
      this.PetNode.add(cell);
      cell.need(newMonsItem).init_caiLayer({ ...pet }, true);
    }
  }

  onClickAddFriend(): void {
    Scut.send({ ActionId: 2038, Ids: JSON.stringify([this.player?.UserId]) });
  }
}
