import { type Device, type Player, startGame } from './play';

/** What a device keeps of a player who has read and agreed to everything. */
const agreed = { userAgreementOpenFlag: '1', autoUserAgreement: '1' };

/** Starts the game for a player who knows it, up to the login panel. */
export async function arriveAtLogin(device: Device = {}): Promise<Player> {
  const player = await startGame({ ...device, stored: { ...agreed, ...device.stored } });
  await passNotices(player);
  return player;
}

async function passNotices(player: Player): Promise<void> {
  await player.arrivesIn('LogRegister');
  await player.until('the notices', () => player.isShown('Canvas/NoticeLayer'));
  await player.tap('Canvas/NoticeLayer/panel/close');
}

/** Logs in, up to the choice of a server. */
export async function logIn(player: Player, account: string, password: string): Promise<void> {
  await player.types('Canvas/firstBG/WSK/account', account);
  await player.types('Canvas/firstBG/WSK/password', password);
  await player.tap('Canvas/firstBG/WSK/login');
  await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
}

/** Starts the game and brings a player with a tribe into the home scene, where most tests of screens begin. */
export async function arriveHome(device: Device = {}): Promise<Player> {
  const player = await arriveAtLogin(device);
  if (!device.world) player.world.settle('chief01', 'secret1', '小石头');
  await goHome(player);
  return player;
}

/** Does something else for so many hours. The game does not wait that long, so the player logs in again. */
export async function comeBackAfter(player: Player, hours: number): Promise<void> {
  player.leaves(3600 * hours);
  await passNotices(player);
  await goHome(player);
}

async function goHome(player: Player): Promise<void> {
  await logIn(player, 'chief01', 'secret1');
  await player.tap('Canvas/thirdBG/start');
  await player.arrivesIn('Home_tribal_scene');
}
