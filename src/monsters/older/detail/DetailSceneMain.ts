import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { GameReplies, PetRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { celebrate } from '../../../ui/rewards/celebrate';
import { goodsOf } from '../../records';
import type { DetailScene } from './DetailScene';

declare module '../../../core/panels' {
  interface Panels {
    DetailScene: DetailSceneMain;
  }
}

/** Opens the older screen about a monster, and hears what the servers answer to all that is done there. */
export class DetailSceneMain extends LayerCommon {
  screen!: DetailScene;

  private all: readonly PetRecord[] = [];

  override onLoad(): void {
    super.onLoad();
    const { events } = Scut;
    events.add(2003, (reply) => this.onEaten(reply));
    events.add(2004, (reply) => {
      this.onEaten(reply);
      celebrate(this, goodsOf(reply));
    });
    events.add(2040, ({ ItemZhu }) => this.screen.reflashTotemList(ItemZhu));
    events.add(2035, (reply) => this.onTotems(reply));
    events.add(2036, (reply) => this.onTotems(reply));
    events.add(2041, (reply) => {
      if (reply.Player) CommonData.setPlayerInfo(reply.Player);
      this.onTotems(reply);
    });
  }

  /** Begins with the player's first monster of a known kind. */
  async initData(): Promise<void> {
    // Without a monster there is nothing to tap, and the one of last time may be gone.
    this.screen.node.active = false;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2002 });
    const pet = ErrorCode === 0 && Data.Items.find(({ MonsterId }) => tables.MonsterData[MonsterId]);
    if (!this.running) return;
    if (!pet) return this.onClose();
    CommonData.setPlayerInfo(Data.Player);
    this.all = Data.Items;
    this.screen.node.active = true;
    this.screen.setData(pet, this.all);
  }

  private onEaten({ Player, Items }: GameReplies[2003]): void {
    CommonData.setPlayerInfo(Player);
    this.all = Items;
    this.screen.reflashDataFromLevelUp(Items);
    // The totems of those who were eaten are free now.
    Scut.send({ ActionId: 2040 });
  }

  private onTotems({ PetItems, ItemZhu }: GameReplies[2035]): void {
    this.all = this.all.map((pet) => PetItems.find(({ Id }) => Id === pet.Id) ?? pet);
    this.screen.reflashDataFromLevelUp(this.all);
    this.screen.reflashTotemList(ItemZhu);
  }
}
