import {
  Component,
  contains,
  type Label,
  type Node,
  type ProgressBar,
  random,
  type Spine,
  type Sprite,
  sound,
  type TextKey,
  type Touch,
} from '#engine';
import { AudioMng, EFFECTS_OFF, isOff } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { PetRecord } from '../../../core/records';
import { readSkillId } from '../../../core/tables/read-skill';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { showOnCard } from '../../../ui/cells/card-figure';
import { showPicture } from '../../../ui/cells/refill';
import { lightStars } from '../../../ui/cells/stars';
import { ownSkills } from '../own-skills';
import { showProgress } from '../show-progress';
import type { mainPetBG } from './mainPetBG';
import type { ShowZhanliNode } from './ShowZhanliNode';
import { gainsOf, showTraits, statsOf, type Traits } from './traits';

/** What the monster does when it is tapped. */
const TRICKS = ['walk', 'underattack', 'win', 'attack'];

/** What the icons of the stats stand for; attack has a text for each kind. */
const STATS: readonly TextKey[] = ['PetScene.ts15', 'PetScene.ts17', 'PetScene.ts18', 'PetScene.ts19'];
const MAGIC_ATTACK = 'PetScene.ts16';

/** All about the selected monster. */
export class rightPetBoxBG extends Component implements Traits {
  mainPetBG!: mainPetBG;
  ShowZhanliNode!: ShowZhanliNode;
  proSprite!: Sprite;
  /** By rarity. */
  proSpriteFrame: string[] = [];
  petname!: Label;
  levelLabel!: Label;
  itemLightLayout!: Node;
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;
  dragonBones!: Spine;
  /** The three skills: their icons, the locks of those that the monster lacks, and their levels. */
  jnSprite: Sprite[] = [];
  suoSprite: Node[] = [];
  showLevelLable: Label[] = [];
  /** Attack, health, physical and magic defence: what the monster has, and what its totems add. */
  values: Label[] = [];
  bonuses: Label[] = [];
  attrSpArray: Sprite[] = [];
  attrSpriteFrame: string[] = [];
  flyHeightSprite: Node[] = [];
  attackHeightSprite: Node[] = [];
  attackOrMagicSp!: Sprite;
  attackOrMagicSpriteFrame: string[] = [];
  /** Its first children are the rows of the four stats. */
  attributeBottomBG!: Node;
  /** Explains one of them while a finger is on its icon. */
  showSpInfo!: Node;
  suiInfoLabel!: Label;

  private currenId = 0;
  private floor: number | null = null;

  override onLoad(): void {
    this.attributeBottomBG.on('touchStart', this.touchstartListening, this);
    this.attributeBottomBG.on('touchEnd', this.touchendListening, this);
    this.attributeBottomBG.on('touchCancel', this.touchendListening, this);
  }

  initData(pet: PetRecord): void {
    const row = tables.MonsterData[pet.MonsterId];
    this.ShowZhanliNode.setZhanLi(pet.CE);
    this.proSprite.image = this.proSpriteFrame[row?.pro ?? 0] ?? '';
    this.petname.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.levelLabel.text = `Lv.${pet.Level}`;
    lightStars(this.itemLightLayout, pet.Star);
    for (const [stat, value] of statsOf(pet).entries()) this.values[stat]!.text = value;
    for (const [stat, gain] of gainsOf(pet).entries()) this.bonuses[stat]!.text = `+${gain}`;
    showTraits(this, pet);
    this.showSkills(ownSkills(pet));
    showProgress(this.gradeProgressBar, this.progressLabel, pet.CurExp, pet.NextExp);
    this.showFigure(pet.MonsterId);
  }

  open_skill_scene(_button: unknown, slot: string): void {
    AudioMng.running.playButton();
    this.mainPetBG.hidden_selectTypeBox();
    const pet = this.mainPetBG.get_curren_select_pet();
    if (!pet || this.suoSprite[Number(slot) - 1]?.active) return;
    KovData.panelLoadFunc(this, 'prefabs/skillDetailBox', 'initData', pet, Number(slot));
  }

  async playMonsterAnimation(): Promise<void> {
    const voice = tables.MonsterData[this.currenId]?.sound;
    if (voice && !isOff(EFFECTS_OFF)) sound.play(`BattleEffect/bt_${voice}`);
    await this.dragonBones.play(TRICKS[Math.floor(random() * TRICKS.length)]!);
    this.dragonBones.play('wait', { loop: true });
  }

  private showSkills(skills: readonly number[]): void {
    for (const [slot, id] of skills.entries()) {
      const { icon, level } = readSkillId(id);
      showPicture(this.jnSprite[slot]!, icon);
      this.suoSprite[slot]!.active = !icon;
      this.showLevelLable[slot]!.text = icon ? `Lv.${level}` : '';
    }
  }

  /** Another monster of the same kind looks like the last one, which goes on with what it does. */
  private showFigure(monsterId: number): void {
    if (monsterId === this.currenId) return;
    this.currenId = monsterId;
    this.floor ??= this.dragonBones.node.y;
    showOnCard(this.dragonBones, monsterId, this.floor);
  }

  // What the stats mean

  private touchstartListening({ x, y }: Touch): void {
    const icons = this.attributeBottomBG.children.slice(0, STATS.length).map((row) => row.at('sprite_1'));
    const stat = icons.findIndex((icon) => contains(icon.worldBox, x, y));
    if (stat < 0) return;
    AudioMng.running.playButton();
    const isMagic = this.attackOrMagicSp.image === this.attackOrMagicSpriteFrame[1];
    this.suiInfoLabel.text = phrase(stat === 0 && isMagic ? MAGIC_ATTACK : STATS[stat]!);
    this.showSpInfo.y = icons[stat]!.parent!.y;
    this.showSpInfo.active = true;
  }

  private touchendListening(): void {
    this.showSpInfo.active = false;
  }
}
