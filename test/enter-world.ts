import type { Player as Tribe } from '../sandbox/state';
import { CommonData } from '../src/core/CommonData';
import { Scut } from '../src/core/net/Scut';
import { ScutPre } from '../src/core/net/ScutPre';
import { whenTablesAreLoaded } from '../src/core/tables/tables';
import type { Player } from './play';

/** Lets the player of a stage talk to the game server, as the chief of a new tribe. */
export async function enterWorld(player: Player): Promise<Tribe> {
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
  const tribe = player.world.settle('chief01', 'secret1', '小石头');
  const { Data: login } = await player.during(
    ScutPre.send({ ActionId: 1004, UserName: 'chief01', Pwd: 'secret1' }),
  );
  Scut.setUrl(login.ServerItem[0]!.ServerUrl);
  const { Data } = await player.during(Scut.send({ ActionId: 1016, Token: login.Token, ServerId: 1 }));
  Scut.Params.bind(Data.UserId, Data.SessionId);
  return tribe;
}
