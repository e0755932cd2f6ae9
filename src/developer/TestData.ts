import { Component } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { ScutPre } from '../core/net/ScutPre';
import { Network2 } from '../login/Network2';
import { settings } from '../settings';
import { consoleBattle } from './console.battle';

/** Tries out a login, the error reports, a result box and the older battle. */
export class TestData extends Component {
  override onLoad(): void {
    CommonData.initLanguageFunc(0);
  }

  doSomething(): void {
    const account = settings.developer?.account;
    if (account) ScutPre.send({ ActionId: 1004, ...account });
  }

  onClick(): void {
    Network2.sendErrorReport(() => {}, 0, 'a test of the error reports');
  }

  onCreatorError(): void {
    Network2.errorcallback('test.js', 1, 'a test of the error hook');
  }

  onBtnClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/newWinBox', 'onClickTest');
  }

  /** Against two waves of what the console sets up. Without it there is the trial of the battle itself. */
  async onBattle(): Promise<void> {
    const Cmd = Scut.Utils.encodeUtf8('fight 10001,10002,10009 10035,10036');
    const { Data: battle } = await Scut.ask({ ActionId: 1000, Cmd });
    if (battle?.IsBattle) {
      CommonData.setBattleType(consoleBattle.type);
      CommonData.setBattleData({ ...battle, RoundItems: [...battle.RoundItems, ...battle.RoundItems] });
    }
    CommonData.openScene('Battle');
  }
}
