import { Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { FormationData, TreasureReply } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { copyBuffInfoBox } from './buffs/copyBuffInfoBox';
import type { CopyLogic2 } from './CopyLogic2';
import type { TileEvents } from './TileEvents';
import type { copyTresureBox } from './treasure/copyTresureBox';

/** What the saved team of adventures is called among the teams. */
const ADVENTURE = 3;

const DIALOG = 'prefabs/newBuzheng';

/** The buttons at the edge of the board. */
export class SideButtons extends Component {
  board!: CopyLogic2;
  events!: TileEvents;
  copyTresureBox!: copyTresureBox;
  copyBuffInfoBox!: copyBuffInfoBox;

  private readonly fight = new OneAtATime();

  override onLoad(): void {
    // Whoever has rolled meanwhile is on his way: nothing may take the place of what he meets there.
    Scut.events.add(2022, (team) => {
      if (this.board._fsm?.is('idle')) this.chooseTeam(team);
    });
    Scut.events.add(2131, (reply) => {
      if (this.board._fsm?.is('idle')) this.copyTresureBox.open(reply as TreasureReply);
    });
    Scut.events.add(2132, (reply) => {
      // The player may have closed it meanwhile.
      if (this.copyTresureBox.node.active) this.copyTresureBox.open(reply as TreasureReply);
      this.board.reload();
    });
    this.copyTresureBox.whenInDoubt = () => this.board.reload();
    // The recorded tile is where the player comes in.
    Scut.events.add(2135, () => CommonData.onShowNextScene('Copy'));
  }

  /** The battle on the tile is still to be fought, but not twice at once. */
  async onClickFightBtn(): Promise<void> {
    if (this.board._fsm?.is('idle')) await this.fight.run(() => this.events.onTriggering());
  }

  onClickShopBtn(): void {
    if (this.board.checkPlayerIdle()) this.events.enterShop();
  }

  onClickLineUpBtn(): void {
    if (this.board.checkPlayerIdle()) Scut.sendFrom(this, { ActionId: 2022, Type: ADVENTURE });
  }

  private chooseTeam(team: FormationData): void {
    KovData.panelLoadFunc(this, DIALOG, 'initData', team, true);
    KovData.panelLoadFunc(this, DIALOG, 'setCallBack', (ids) => this.saveTeam(ids));
  }

  private async saveTeam(ids: readonly number[]): Promise<void> {
    const { ErrorCode } = await Scut.ask({ ActionId: 2023, Mids: JSON.stringify(ids), Type: ADVENTURE });
    if (ErrorCode !== 0 || !this.exists) return;
    toast(this, phrase('Home_tribal_scene.ts12'));
    this.board.reload();
  }

  onClickTreBoxBtn(): void {
    if (this.board.checkPlayerIdle()) Scut.sendFrom(this, { ActionId: 2131 });
  }

  onClickBackToRecordBtn(): void {
    Scut.send({ ActionId: 2135 });
  }

  onClickOpentoolAddBufInfoBox(): void {
    if (this.board.checkPlayerIdle()) this.copyBuffInfoBox.open(this.board.status._ToolAddBuff);
  }
}
