import { type Device, type Player, startGame } from './play';

/** What a device keeps of a player who has read and agreed to everything. */
const agreed = { userAgreementOpenFlag: '1', autoUserAgreement: '1' };

/** Starts the game for a player who knows it, up to the login panel. */
export async function arriveAtLogin(device: Device = {}): Promise<Player> {
  const player = await startGame({ ...device, stored: { ...agreed, ...device.stored } });
  await player.arrivesIn('LogRegister');
  await player.until('the notices', () => player.isShown('Canvas/NoticeLayer'));
  await player.tap('Canvas/NoticeLayer/panel/close');
  return player;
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
  await logIn(player, 'chief01', 'secret1');
  await player.tap('Canvas/thirdBG/start');
  await player.arrivesIn('Home_tribal_scene');
  return player;
}
