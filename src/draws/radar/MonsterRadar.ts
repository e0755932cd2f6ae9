import { animate, type Node, random, to } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Rarity } from '../../core/tables/rows';
import type { fight } from '../../social/radar/fight';
import { freePlaces } from '../../social/radar/free-places';
import { Radar } from '../../social/radar/Radar';
import type { getMosterScene } from './getMosterScene';
import type { RadarFind } from './records';

type Blip = fight<RadarFind>;

// Both are measured from the lower left corner. Above and below the room stand the buttons.
const ROOM = { x: 80, y: 131, width: 820, height: 384 };
/** The corner where the player reads how lucky he is. */
const LUCK = { x: 0, y: 433, width: 360, height: 84 };

/** Shows the monsters that a scan has found, until the player takes them in. */
export class MonsterRadar extends Radar<RadarFind> {
  card!: getMosterScene;
  /** The clover that luck flies to. */
  siyecao!: Node;
  /** The buttons that choose a radar. */
  radars: Node[] = [];
  /** The button that takes all in. */
  automatic!: Node;

  private bringsLuck = false;
  private luck: Promise<void>[] = [];
  /** Nothing has appeared since the radar began to sweep. */
  private isFresh = true;

  /** Settles when the player has seen them all. */
  async beginRadar(found: readonly RadarFind[], bringsLuck: boolean): Promise<void> {
    AudioMng.running.playButton();
    Object.assign(this, { bringsLuck, luck: [], isFresh: true });
    this.showButtons(found.length > 0);
    await this.reveal(found, found.length > 0 ? undefined : 1);
  }

  /** Other scans begin when all monsters of the last one are taken in. */
  showButtons(hasFound: boolean): void {
    this.automatic.active = hasFound;
    for (const radar of this.radars) radar.active = !hasFound;
  }

  protected override choosePlaces(count: number) {
    return freePlaces(count, ROOM, LUCK);
  }

  protected override prepare(blip: Blip): void {
    blip._init(blip.get_type().MonsterId);
    blip.node.on('touchStart', () => this.meet(blip));
  }

  /** Everybody rare is introduced at once, and luck has arrived before the player can go on. */
  protected override async appear(blip: Blip): Promise<void> {
    if (!this.radarNode.active) this.sweep();
    await animate(blip.node, to((this.isFresh ? 1 : 0) + random(), { opacity: 255 }));
    this.isFresh = false;
    if (this.bringsLuck) this.luck.push(this.sendLuck(blip));
    const { Pro } = blip.get_type();
    if (Pro >= Rarity.sr && !CommonData._isNeedGuid) {
      this.endSweep();
      if (Pro === Rarity.ssr) AudioMng.running.playSSR();
      else AudioMng.running.playSR();
      await this.card.show(blip.get_type());
      this.isFresh = true;
    }
    if (!this.bringsLuck || blip.node !== this.blips.children.at(-1)) return;
    // After a card too, the sweep keeps him from taking in a monster whose clover still flies.
    if (!this.radarNode.active) this.sweep();
    await Promise.all(this.luck);
  }

  private sendLuck(blip: Blip): Promise<void> {
    const { x, y } = this.siyecao.toWorld();
    const target = blip.node.fromWorld(x, y);
    return blip.shouji(target, Math.hypot(target.x, target.y), blip.get_type().Pro);
  }

  private async meet(blip: Blip): Promise<void> {
    AudioMng.running.playButton();
    await this.card.show(blip.get_type());
    if (!blip.exists) return;
    blip.node.destroy();
    if (this.blips.children.length === 0) this.showButtons(false);
  }
}
