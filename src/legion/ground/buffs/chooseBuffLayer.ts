import type { Label, Node, RichText, Sprite, Tile } from '#engine';
import { scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionMap } from '../map/LegionMap';
import type { CrystalBuffOffer } from '../records';
import type { buffAniLayer } from './buffAniLayer';
import { describePower, Power, powerOf } from './powers';

/** Holds the button that shows the player's powers, as its first child. */
const BUTTONS = 'Canvas/btUI_scene/rightLayout';

/** A crystal offers powers, one of which the player can take. */
export class chooseBuffLayer extends LayerCommon {
  // What shows a power, for each one that can be on offer.
  slots: readonly Node[] = [];
  nameList: readonly Label[] = [];
  desList: readonly RichText[] = [];
  spriteList: readonly Sprite[] = [];
  spriteFrame: readonly string[] = [];
  buffAniLayer!: buffAniLayer;

  private offer: CrystalBuffOffer | null = null;
  private map!: LegionMap;
  private crystal!: Tile;
  /** The place of the chosen power, if that is to fly to its button. */
  private flying: number | null = null;
  private readonly choices = new OneAtATime();

  initData(offer: CrystalBuffOffer, map: LegionMap, crystal: Tile): void {
    Object.assign(this, { offer, map, crystal });
    for (const [index, slot] of this.slots.entries()) {
      const id = offer.Items[index];
      slot.active = id !== undefined;
      if (id !== undefined) this.showPower(index, id);
    }
  }

  private showPower(index: number, id: number): void {
    const { kind, name, percent } = powerOf(id);
    this.nameList[index]!.text = name;
    this.desList[index]!.text = describePower(name, kind === Power.revive ? '' : `+${percent}%`);
    this.spriteList[index]!.image = this.spriteFrame[kind - 1] ?? '';
  }

  onClick(_button: Node, slot: string): void {
    AudioMng.running.playButton();
    const id = this.offer?.Items[Number(slot)];
    if (id !== undefined) this.choices.run(() => this.choose(id, Number(slot)));
  }

  private async choose(id: number, slot: number): Promise<void> {
    const { kind, percent } = powerOf(id);
    if (kind !== Power.revive && kind !== Power.heal) {
      this.flying = slot;
      await this.take(id);
      return;
    }
    this.flying = null;
    const monster = await this.chooseMonster(kind, percent);
    if (monster && this.exists) await this.take(id, monster);
  }

  /** The id of the monster that the power is for, if there is one and the player chooses it. */
  private async chooseMonster(kind: number, percent: number): Promise<number | undefined> {
    const { RebirthItems = [], RecoverItems = [] } = this.offer ?? {};
    const isRevival = kind === Power.revive;
    const monsters = isRevival ? RebirthItems : RecoverItems;
    if (monsters.length === 0) {
      toast(this, phrase(isRevival ? 'AutoTrans.3db9368' : 'AutoTrans.3dd2fc8'));
      return undefined;
    }
    const title = isRevival
      ? phrase('AutoTrans.3dcd3b0')
      : `${phrase('AutoTrans.3dcdde8')}<color=#ffac4b>(${percent}%)</color>`;
    KovData.panelLoadFunc(this, 'prefabs/copyChooseMonsterBox', 'setTitle', title);
    const chosen = await KovData.panelLoadFunc(
      this,
      'prefabs/copyChooseMonsterBox',
      'initData',
      monsters,
    ).catch(
      // The player has changed his mind.
      () => undefined,
    );
    return chosen?.Id;
  }

  private take(TypeId: number, monster?: number): Promise<void> {
    return this.map.requests.ask(2190, this.crystal, { TypeId, ...(monster && { Id: monster }) });
  }

  /** The crystal has given its power: one for the whole team flies to its button. It gives no other one. */
  doAnifunc(): void {
    const icon = this.flying === null ? undefined : this.spriteList[this.flying];
    const button = scenes.running.find(BUTTONS)?.children[0];
    this.offer = null;
    if (!icon || !button) {
      this.onClose();
      return;
    }
    this.buffAniLayer.node.active = true;
    this.buffAniLayer.doPlay(icon.node, button, () => {
      if (!this.offer) this.onClose();
    });
  }
}
