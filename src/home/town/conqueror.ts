import { type Component, scenes } from '#engine';
import { revengeBattle } from '../../capture/revenge.battle';
import { duel } from '../../capture/team/duel';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { hostToolBox } from '../../ui/information/hostToolBox';
import { lookAtTown } from './bring-up-to-date';
import type { cityItem } from './cityItem';
import type { ConquerorRecord } from './records';

/** The server time at which the player is free. */
let end = 0;
const patience = new Patience();

function askAtEnd(this: Component): void {
  if (patience.isOver(end)) lookAtTown(this);
}

/** Shows over the main city who holds the player captive, until he is free. */
export function showConqueror(home: Component, mainCity: cityItem, conqueror?: RivalRecord): void {
  const visits = new OneAtATime();
  mainCity.initHostData(conqueror);
  mainCity.set_host_func(() => visits.run(() => meet(home)));
  home.stopTimer(askAtEnd);
  if (!conqueror) closeCard();
  if (!conqueror?.LeftTime) return;
  end = conqueror.LeftTime + 1;
  home.every(1, askAtEnd);
}

/** Hears that the ransom is paid. */
export function answerCaptive(home: Component): void {
  Scut.events.add(2031, () => {
    askHome();
    closeCard();
    toast(home, phrase('Home_tribal_scene.ts13'));
  });
}

/** The card, while it shows. As a panel it would show first, also when the player has closed it already. */
function openCard(): hostToolBox | null {
  const card = scenes.running.find('Canvas/loadNode/hostToolBox', hostToolBox);
  return card?.node.active ? card : null;
}

function closeCard(): void {
  openCard()?.close_btn();
}

function askHome(): void {
  Scut.send({ ActionId: 2001 });
}

async function meet(home: Component): Promise<void> {
  const { ErrorCode, Data: conqueror } = await Scut.ask({ ActionId: 2034 });
  if (!home.exists) return;
  // The player may be free by now.
  if (ErrorCode !== 0) askHome();
  else showCard(home, conqueror);
}

function showCard(home: Component, conqueror: ConquerorRecord): void {
  CommonData._defendUserId = conqueror.UserId;
  const revenges = new OneAtATime();
  const ransom = () => KovData.panelLoadFunc(home, 'prefabs/giveshujingLayer', null, conqueror);
  const revenge = () => {
    const card = openCard();
    const { UserId: Id, IsRevenge } = conqueror;
    if (IsRevenge) toast(home, phrase('Home_tribal_scene.ts14'));
    else if (card)
      revenges.run(() => duel(card, { Id, meeting: 1, fight: 4, battle: revengeBattle.type }, askHome));
  };
  const captions = [phrase('Home_tribal_scene.ssheng'), phrase('Home_tribal_scene.fchou')];
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', null, phrase('Home_tribal_scene.ts18'), conqueror, 0);
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', 'set_btn_count', captions);
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', 'set_all_btn_func', [ransom, revenge]);
}
