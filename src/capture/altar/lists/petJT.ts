import { harmless, type Label, type Node, type Prefab, type RichText, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { KovData } from '../../../core/KovData';
import { phrase } from '../../../texts/phrases';
import { MEitem } from '../../../ui/cells/MEitem';
import { BoxRow } from '../../../ui/lists/BoxRow';
import { hostId } from '../host';
import type { RobParkingScene } from '../RobParkingScene';
import type { AltarMonsterRecord, AltarOccupancy } from '../records';
import { Choice, type jtSelectPetBox } from './jtSelectPetBox';

/** A monster that can pray, or does so already. */
export class petJT extends BoxRow<AltarMonsterRecord> {
  /** Holds its cell. */
  header!: Node;
  MEitem!: Prefab;
  /** On whose altar it is. */
  nameText!: RichText;
  bgSprite!: Sprite;
  /** At prayer, and free. */
  bgFrames: string[] = [];
  btnLabel!: Label;

  /** At prayer: how often it was fed, since when it is there, what it has made, and the hours that it takes. */
  type1!: Node;
  eatCount!: Label;
  timer!: Label;
  totalLabel!: Label;
  type1TimerLabel4!: Label;

  /** Free: what it would make, and the hours that it would take. */
  type2!: Node;
  productLabel!: Label;
  type2TimerLabel4!: Label;

  box!: jtSelectPetBox;
  altar!: RobParkingScene;
  private cell: MEitem | null = null;

  override initData(monster: AltarMonsterRecord): void {
    this.showMonster(monster);
    const [occupancy] = monster.AltarOccupy ?? [];
    this.type1.active = occupancy !== undefined;
    this.type2.active = !occupancy;
    this.bgSprite.image = this.bgFrames[occupancy ? 0 : 1]!;
    const hours = monster.PutTime + phrase('RobParkingScene.xshi');
    if (occupancy) this.showPrayer(occupancy, hours);
    else this.showPromise(monster.Procuce, hours);
    if (this.box.get_select_type() !== Choice.monster) this.btnLabel.text = phrase('RobParkingScene.qw');
  }

  click_ok_btn(): void {
    AudioMng.running.playButton();
    if (this.box.get_select_type() === Choice.monster) this.place();
    else this.follow();
  }

  private showMonster(monster: AltarMonsterRecord): void {
    this.cell ??= this.addCell();
    this.cell.initData(monster.MonsterId);
    this.cell.setMoonNumber(monster.Star);
    this.cell.setlevel(monster.Level);
    this.cell.setType(monster);
  }

  private addCell(): MEitem {
    const node = this.MEitem.create();
    this.header.add(node);
    const cell = node.need(MEitem);
    cell.show_Item_Btn(false);
    return cell;
  }

  private showPrayer({ Name, EatCount, Produce, Time }: AltarOccupancy, hours: string): void {
    this.nameText.text = phrase('RobParkingScene.ts2') + harmless(Name) + phrase('RobParkingScene.ts3');
    this.eatCount.text = EatCount;
    this.totalLabel.text = Produce;
    this.timer.text = KovData.timeConversionFunc2(Time);
    this.type1TimerLabel4.text = hours;
    this.btnLabel.text = phrase('RobParkingScene.ts14');
  }

  private showPromise(sun: number, hours: string): void {
    this.nameText.text = phrase('RobParkingScene.ts4');
    this.productLabel.text = sun;
    this.type2TimerLabel4.text = hours;
    this.btnLabel.text = phrase('RobParkingScene.ts13');
  }

  /** Lets it pray on the chosen seat. A refusal means mostly that the seat is taken, so the box closes in any case. */
  private place(): void {
    const { altar, box, data } = this;
    const request = { ActionId: 2079, SeatId: KovData._jtSetId, UserId: hostId(), Id: data.Id } as const;
    box.choose(() => altar.seats.change(request));
  }

  /** Goes to the altar where it prays. */
  private follow(): void {
    const { altar, box, data } = this;
    const [occupancy] = data.AltarOccupy ?? [];
    box.choose(async () => {
      if (occupancy) altar.visit(occupancy);
    });
  }
}
