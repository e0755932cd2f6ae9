import type { Component } from '#engine';
import { revengeBattle } from '../../capture/revenge.battle';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { FormationData } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { toast } from '../../ui/boxes/toast';
import type { ConquerorRecord } from './records';

/** Answers what a captive player can do against his conqueror. */
export function answerCaptive(home: Component): void {
  Scut.events.add(2034, (conqueror) => meet(home, conqueror));
  Scut.events.add(2021, (enemy) => chooseTeam(home, enemy));
  Scut.events.add(2025, (battle) => {
    CommonData.setBattleData(battle);
    CommonData.setBattleType(revengeBattle.type);
    CommonData.onShowNextScene('Battle');
  });
  Scut.events.add(2031, () => {
    Scut.send({ ActionId: 2001 });
    KovData.panelLoadFunc(home, 'prefabs/hostToolBox', 'close_btn');
    toast(home, phrase('Home_tribal_scene.ts13'));
  });
}

function meet(home: Component, conqueror: ConquerorRecord): void {
  CommonData._defendUserId = conqueror.UserId;
  const ransom = () => KovData.panelLoadFunc(home, 'prefabs/giveshujingLayer', null, conqueror);
  const revenge = () => {
    if (conqueror.IsRevenge) toast(home, phrase('Home_tribal_scene.ts14'));
    else Scut.send({ ActionId: 2021, Id: conqueror.UserId, Type: 1 });
  };
  const captions = [phrase('Home_tribal_scene.ssheng'), phrase('Home_tribal_scene.fchou')];
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', null, phrase('Home_tribal_scene.ts18'), conqueror, 0);
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', 'set_btn_count', captions);
  KovData.panelLoadFunc(home, 'prefabs/hostToolBox', 'set_all_btn_func', [ransom, revenge]);
}

function chooseTeam(home: Component, enemy: FormationData): void {
  KovData.panelLoadFunc(home, 'prefabs/newBuzheng', 'initData', enemy, false);
  KovData.panelLoadFunc(home, 'prefabs/newBuzheng', 'setCallBack', (ids) => {
    Scut.send({ ActionId: 2025, Id: CommonData._defendUserId, Mids: JSON.stringify(ids), Type: 4 });
  });
}
