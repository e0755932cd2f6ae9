import { copy, type Label, type Node, RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { skillId } from '../../core/tables/ids';
import { readList, tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { DetailBox, type Foe } from './DetailBox';
import { stageMap } from './maps';
import { BOSS_STAGE, type EnemyTeamRow, type StageEntry } from './records';

const ALL_STARS = 3;

/** The details of a stage of the stage map, with what is known of its leader. */
export class copyDetailBox2 extends DetailBox {
  /** The leader's name, what is said of him, and his picture. */
  mtitle!: Label;
  mdes!: Label;
  evopic!: Sprite;
  /** What he can do, in lines that are copies of `richNode`. */
  mSkillDesList!: Node;
  richNode!: Node;

  override initData(stageId: number): void {
    this._stageId = stageId;
    const stage = this.entry;
    if (!stage) return;
    const map = stageMap();
    const chapter = map._captureData.find(({ rowid }) => rowid === map.curCap);
    this.titleLabel.text = chapter ? CommonData.nameOf(chapter) : '';
    this.titleLabel2.text = CommonData.nameOf(stage);
    this.enterLabel.text = phrase(['挑战关卡', '挑戰關卡', 'Fight']);
    this.spiritLabel.text = stage.CostSp;
    this.sweepBtn.active = stage.Type === BOSS_STAGE && stage.isClear && stage.StarCount === ALL_STARS;
    this.showTriesOf(stage);
    this.showRewards(readList<{ Item: number }>(stage.wp).map(({ Item }) => Item));
    const team = tables.newStageCopyZrData[stage.zrId];
    const foes = team ? foesOf(team) : [];
    this.showFoes(foes);
    if (team && foes[0]) this.initMData(foes[0].id, team.tutenids);
  }

  override Enter(): void {
    if (!this.entry || triesLeft(this.entry) > 0) super.Enter();
    else toast(this, phrase('TestTowerScene.text3'));
  }

  override sweep_btn(): void {
    stageMap().onOpenSaodang(this._stageId);
  }

  /** Tries were used meanwhile. */
  updateSaodangTimes(): void {
    if (this.entry) this.showTriesOf(this.entry);
  }

  private get entry(): StageEntry | undefined {
    return stageMap()._copyData[this._stageId];
  }

  private showTriesOf(stage: StageEntry): void {
    this.showTries(triesLeft(stage), Number(stage.FightCount));
  }

  private initMData(monsterId: number, totemSkills: string): void {
    const monster = tables.MonsterData[monsterId];
    if (!monster) return;
    const { set_lg_func, replaceStr } = CommonData;
    const title = phrase(['公开情报·{0}', '公開情報·{0}', 'Report: {0}']);
    this.mtitle.text = replaceStr(title, set_lg_func(monster.NameId));
    this.mdes.text = set_lg_func(monster.DesId);
    // The picture of the last one is not that of a monster without any.
    this.evopic.node.active = Boolean(monster.infoPic);
    if (monster.infoPic) KovData._set_loader_photo(this.evopic, `evo/${monster.infoPic}`);

    this.mSkillDesList.destroyChildren();
    for (const id of [monster.skill1id, monster.skill2id, monster.skill3id]) {
      const skill = tables.monsterNewSkillData[skillId(id, 0)];
      if (skill) this.addLine(skill.NameId, skill.SkillDesId);
    }
    for (const id of readList<number>(totemSkills)) {
      const bonus = tables.TutenSkillData[id];
      const set = tables.totemSuggestData[bonus?.type ?? 0];
      if (bonus && set) this.addLine(set.TotemNameId, bonus.DesId);
    }
  }

  private addLine(nameId: number, textId: number): void {
    const { set_lg_func, replaceStr } = CommonData;
    const format = '<size=19>{0}</size><br/><size=18>{1}</size>';
    const line = copy(this.richNode);
    line.active = true;
    line.need(RichText).text = replaceStr(format, set_lg_func(nameId), set_lg_func(textId));
    this.mSkillDesList.add(line);
  }
}

/** Endless where there is no limit. */
function triesLeft({ FightCount, BattleCount }: StageEntry): number {
  return FightCount ? Number(FightCount) - BattleCount : Number.POSITIVE_INFINITY;
}

/** The first one leads them. */
function foesOf({ m1, m2, m3, m4, m5, Level: level, Star: star }: EnemyTeamRow): Foe[] {
  const ids = [m1, m2, m3, m4, m5].flatMap((place) => readList<{ id: number }>(place)[0]?.id ?? []);
  return ids.map((id, at) => ({ id, star, level, isBoss: at === 0 }));
}
