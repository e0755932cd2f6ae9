import { Component, type EditBox, type SceneName } from '#engine';
import { CommonData } from '../core/CommonData';
import { Scut } from '../core/net/Scut';
import { tutorial } from '../core/tutorial';
import { consoleBattle } from './console.battle';

declare module '../core/records' {
  interface GameReplies {
    /** What a command has led to; with `IsBattle` it starts a battle. */
    1000: (BattleData & { IsBattle: boolean }) | null;
    1001: SessionRecord;
  }
}

/**
 * The developers' console on the main menu. "10023" goes on as that user, "Battle 10001,10002 x 30,31" tries out
 * monsters and totem skills, "Scene:BagScene" opens a scene, "skipGuide:" ends the tutorial; all else is up to
 * the game server.
 */
export class GMCode extends Component {
  editbox!: EditBox;

  override onLoad(): void {
    Scut.events.add(1000, (reply) => {
      if (!reply?.IsBattle) return;
      CommonData.setBattleType(consoleBattle.type);
      CommonData.setBattleData(reply);
      CommonData.onShowNextScene('Battle');
    });
    Scut.events.add(1001, ({ UserId, SessionId }) => {
      Scut.Params.bind(UserId, SessionId);
      Scut.send({ ActionId: 2001 });
    });
  }

  onGMBtn(): void {
    const command = Scut.Utils.encodeUtf8(this.editbox.text);
    const userId = Number.parseInt(command, 10);
    const [word, scene] = command.split(encodeURIComponent(':'));
    if (!Number.isNaN(userId)) Scut.send({ ActionId: 1001, UserId: userId });
    else if (CommonData.setTmpTestData(command)) CommonData.onShowNextScene('NewBattle');
    else if (word === 'Scene') CommonData.onNewShowNextScene(scene as SceneName);
    else if (word === 'skipGuide') tutorial()?.skipGuide();
    else Scut.send({ ActionId: 1000, Cmd: command });
  }
}
