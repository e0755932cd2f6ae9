import type { ServerItem } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { wordsIn } from '../protocol';

interface GameServer {
  id: number;
  name: Words;
  /** No new tribes; whoever has one may come in. */
  full?: boolean;
}

export const gameServers: readonly GameServer[] = [
  { id: 1, name: ['1服 萌芽草原', '1服 萌芽草原', '1 Budding Meadow'] },
  { id: 2, name: ['2服 篝火山谷', '2服 篝火山谷', '2 Campfire Valley'] },
  { id: 3, name: ['3服 图腾高地（爆满）', '3服 圖騰高地（爆滿）', '3 Totem Heights (full)'], full: true },
  { id: 999, name: ['测试服', '測試服', 'Test server'] },
];

/** The server that a new account is shown first. */
export const recommendedServer = 1;

export function findServer(id: number): GameServer | undefined {
  return gameServers.find((server) => server.id === id);
}

/** The server list, with an entry for each kind of client. */
export function serverItems(origin: string, language?: string): ServerItem[] {
  return [1001, 2001].flatMap((Port) =>
    gameServers.map(({ id, name }) => ({
      ServerId: id,
      ServerName: wordsIn(language, name),
      ServerUrl: `${origin}/game/Service.aspx`,
      Port,
    })),
  );
}
