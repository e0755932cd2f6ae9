/*
 * Keeps the player's stacks of fragments and shows one of them on a card, from which it can be
 * combined into a monster. get_NetWork_info only stores the list; set_first_item then draws it and
 * selects the first stack, so it has to be called second. Taps on rows also end in initRight,
 * which sets the stack that combine sends to the server.
 */
import type { Button, Label, ProgressBar, Spine } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { DebrisRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { showOnCard } from '../../../ui/cells/card-figure';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { celebrateElsewhere, celebrateMonster } from '../../../ui/rewards/celebrate';
import { goodsOf } from '../../records';
import type { PetScene } from './PetScene';

/** The fragments of monsters. Enough of them become a monster. */
export class splinterScene extends ListLayer<DebrisRecord> {
  PetScene!: PetScene;
  petname!: Label;
  dragonBones!: Spine;
  countBar!: ProgressBar;
  countLabel!: Label;
  combineButton!: Button;

  private chosen: DebrisRecord | null = null;
  private readonly combination = new OneAtATime();

  // It is a part of a screen, not a popup.
  override onLoad(): void {}

  get_NetWork_info(list: readonly DebrisRecord[]): void {
    this.currentArray = list;
  }

  get_count(): number {
    return this.currentArray.length;
  }

  set_first_item(): void {
    this.reloadData(this.currentArray, true);
    const [first] = this.currentArray;
    // An empty list selects nothing, and the card stays as it was.
    if (first) this.initRight(first);
  }

  /** Shows the monster that the fragments can become. */
  initRight(fragments: DebrisRecord): void {
    const { MonsterId, Count, NeedCount, IsHec } = fragments;
    const row = tables.MonsterData[MonsterId];
    this.chosen = fragments;
    this.petname.text = row ? CommonData.set_lg_func(row.NameId) : '';
    showOnCard(this.dragonBones, MonsterId, 0);
    // 15 fragments of 20 give 0.75 and "15/20"; the ratio passes 1 when more are held than needed.
    this.countBar.progress = Count / NeedCount;
    this.countLabel.text = `${Count}/${NeedCount}`;
    // The button follows the record's own flag, not the two counts above.
    this.combineButton.interactable = IsHec;
  }

  combine(): void {
    this.combination.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2072, Id: this.chosen?.Id, Type: 1 });
      if (ErrorCode !== 0) return;
      const goods = goodsOf(Data);
      // Comes before the check below, so it runs even if this scene has gone while the request was
      // under way. What follows works on the scene and needs it to exist.
      celebrateElsewhere(this, goods, Data);
      if (!this.exists) return;
      const [monster] = goods;
      if (monster) celebrateMonster(this, monster);
      // Awaited, so the run ends only once the newest monster is shown.
      await this.PetScene.showNewest();
    });
  }
}
