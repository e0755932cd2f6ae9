import { type Button, Component, DragonBones, Label, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { PetRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { lightStars } from '../../../ui/cells/stars';
import { whileHeld } from '../../../ui/information/while-held';
import type { SetBonusRow } from '../../tables';
import { activeBonuses } from '../../totems/set-bonus';
import type { mainPetBG } from '../pets/mainPetBG';
import type { rightPetBoxBG } from '../pets/rightPetBoxBG';
import { gainsOf } from '../pets/traits';
import { openTotem } from './open-totem';
import type { OwnedTotem } from './owned-totems';
import type { totemLocationSprite } from './totemLocationSprite';
import type { totemPetBG } from './totemPetBG';

/** For two, four and six totems of a set: how the effect of its sign is called, and what its text begins with. */
const tiers = [
  { effect: 'xingxing', title: 'PetScene.ejt' },
  { effect: 'yueliang', title: 'PetScene.sjt' },
  { effect: 'taiyang', title: 'PetScene.ljt' },
] as const;

/** The totems that the selected monster wears, with the bonuses of their sets and what they add to it. */
export class totemBottomBG extends Component {
  totemPetBG!: totemPetBG;
  mainPetBG!: mainPetBG;
  rightPetBoxBG!: rightPetBoxBG;
  gjLable!: Label;
  hjLabel!: Label;
  mkLabel!: Label;
  hpLabel!: Label;
  /** Holds the signs of the tiers, each with its effect. */
  suiSprite!: Node;
  /** The places, in their order, and the rows of stars below them. */
  totemSp: totemLocationSprite[] = [];
  totemStart!: Node;
  /** Tells about the bonuses of a tier: a line for each set. */
  showClickInfo!: Node;

  private readonly takingOff = new OneAtATime();

  override onLoad(): void {
    const { suiSprite, showClickInfo } = this;
    for (const [tier, sign] of suiSprite.children.entries()) {
      whileHeld(
        sign,
        () => this.tellBonuses(tier),
        () => {
          showClickInfo.active = false;
        },
      );
    }
    for (const [place, slot] of this.totemSp.entries()) slot.set_finish_fun(() => this.openPlace(place));
  }

  /** Shows the selected monster, with the effects of the tiers that it has reached just now. */
  initContent(hasEffects = false): void {
    const pet = this.mainPetBG.get_curren_select_pet();
    if (!pet) return;
    const { bonuses } = this;
    for (const [place, slot] of this.totemSp.entries()) {
      const totem = this.totemAt(place);
      const stars = this.totemStart.children[place]!;
      stars.active = totem !== undefined;
      if (!totem) slot.set_null_photo();
      else {
        lightStars(stars, totem.start);
        if (tierOf(totem, bonuses) > 0) slot.set_light_photo(totem);
        else slot.set_black_photo(totem);
      }
    }
    this.showTiers(Math.max(0, ...bonuses.map(({ count }) => count / 2)), hasEffects);
    this.showGains(pet);
  }

  /** The ids of the totems in the six places; 0 for an empty one. */
  get_totem_array(): readonly number[] {
    return this.mainPetBG.get_curren_select_pet()?.TotenList ?? [];
  }

  /** Goes to the monster before this one in the list, or to the next one. */
  left_or_right_select_pet_ok(_button: Button, direction: string): void {
    const pets = this.mainPetBG.get_all_pet_list();
    const index = pets.findIndex(({ Id }) => Id === this.mainPetBG.get_curren_select_pet()?.Id);
    if (index < 0) return;
    AudioMng.running.playButton();
    const next = pets.at((index + (direction === 'left' ? -1 : 1)) % pets.length)!;
    this.mainPetBG.set_curren_select_pet(next);
    this.rightPetBoxBG.initData(next);
    this.initContent();
  }

  private totemAt(place: number): OwnedTotem | undefined {
    const id = this.get_totem_array()[place];
    return this.totemPetBG.get_all_totem().find(({ Id }) => Id === id);
  }

  /** The totems that are worn, in the order of their places. */
  private get worn(): OwnedTotem[] {
    return this.totemSp.flatMap((_, place) => this.totemAt(place) ?? []);
  }

  private get bonuses(): SetBonusRow[] {
    return activeBonuses(this.worn.map(({ TotemId }) => TotemId));
  }

  private openPlace(place: number): void {
    const totem = this.totemAt(place);
    if (!totem) return;
    AudioMng.running.playButton();
    openTotem(this, totem, this.totemPetBG.get_all_totem(), {
      tier: tierOf(totem, this.bonuses),
      caption: phrase('PetScene.xz'),
      action: () => this.takeOff(totem),
    });
  }

  private takeOff({ Id, MonsterId, location }: OwnedTotem): void {
    const request = { PetId: MonsterId, TotemId: Id, PosId: location };
    this.takingOff.run(() => Scut.send({ ActionId: 2036, ...request }));
  }

  private showTiers(reached: number, hasEffects: boolean): void {
    for (const [tier, sign] of this.suiSprite.children.entries()) {
      const isNew = !sign.active;
      sign.active = tier < reached;
      const effect = sign.children[0]!;
      if (!sign.active) effect.active = false;
      else if (isNew && hasEffects) {
        const end = () => {
          effect.active = false;
        };
        KovData._set_loader_dragonBones_listen(
          effect.need(DragonBones),
          'allBones/tzTX',
          tiers[tier]!.effect,
          end,
        );
      }
    }
  }

  /** The bonuses of a tier stand in the order of the places where their sets begin. */
  private tellBonuses(tier: number): void {
    const { worn, bonuses, showClickInfo } = this;
    const sets = [...new Set(worn.map(({ type }) => type))];
    const told = sets.flatMap((set) =>
      bonuses.filter(({ type, count }) => type === set && count === 2 * (tier + 1)),
    );
    showClickInfo.active = true;
    for (const [index, line] of showClickInfo.children.entries()) {
      const bonus = told[index];
      line.active = bonus !== undefined;
      if (!bonus) continue;
      line.need(Label).text = phrase(tiers[tier]!.title) + CommonData.set_lg_func(bonus.DesId);
      const name = tables.totemSuggestData[bonus.type]?.TotemNameId ?? 0;
      line.at('set', Label).text = CommonData.set_lg_func(name);
    }
  }

  private showGains(pet: PetRecord): void {
    const labels = [this.gjLable, this.hpLabel, this.hjLabel, this.mkLabel];
    for (const [stat, gain] of gainsOf(pet).entries()) labels[stat]!.text = gain;
  }
}

/** How many of the bonuses of its set a totem takes part in. */
function tierOf({ type }: OwnedTotem, bonuses: readonly SetBonusRow[]): number {
  return bonuses.filter((bonus) => bonus.type === type).length;
}
