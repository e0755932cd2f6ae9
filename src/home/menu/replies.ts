import type { Component } from '#engine';
import type { FeatureList } from '../../activities/records';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { FormationData } from '../../core/records';
import { toast } from '../../core/toast';
import { CharUtility } from '../../social/chat/CharUtility';
import { phrase } from '../../texts/phrases';
import type { TabList } from '../../welfare/records';

/**
 * Answers what the main menu, the top bar and their panels ask the server for. Scenes with the main menu call it in
 * their load step; `purpose` is what their defence team is for.
 */
export function answerMenu(host: Component, purpose?: number): void {
  const { events } = Scut;

  events.add(2022, (team) => chooseDefence(host, team, purpose));
  events.add(2244, (vip) => KovData.panelLoadFunc(host, 'prefabs/VIPLayer', null, vip));
  events.add(2266, (monsters) => KovData.panelLoadFunc(host, 'prefabs/petMap', null, monsters));

  // Other players
  events.add(2076, (card) => {
    const [player] = card.Items;
    const talk = () => player && CharUtility.create_NewPrivateChar(CommonData._UserId ?? 0, player.UserId);
    KovData.panelLoadFunc(host, 'prefabs/LookUser', null, card);
    KovData.panelLoadFunc(host, 'prefabs/LookUser', 'set_Siliao_CallBack', talk);
  });
  events.add(2038, () => toast(host, phrase('RankingScene.ts3')));
  events.add(2250, (contacts) => {
    KovData.panelLoadFunc(host, 'prefabs/mainUI_Scene', 'open_siLiao_Layer', contacts);
  });

  // The next feature
  events.add(2077, (features) => {
    KovData.panelLoadFunc(host, 'prefabs/levelActivityLayer', null, features as FeatureList);
  });

  // Welfare and funds
  events.add(2081, (tabs) => KovData.panelLoadFunc(host, 'prefabs/welfareLayer', null, tabs as TabList));
  events.add(2085, (tabs) => KovData.panelLoadFunc(host, 'prefabs/fundLayer', null, tabs as TabList));
}

/** Lets the player choose the monsters that defend the home, or with a purpose something else: 2 is the prison. */
export function chooseDefence(host: Component, team: FormationData, purpose?: number): void {
  KovData.panelLoadFunc(host, 'prefabs/newBuzheng', 'initData', team, true);
  KovData.panelLoadFunc(host, 'prefabs/newBuzheng', 'setCallBack', (ids) => {
    Scut.send({ ActionId: 2023, Mids: JSON.stringify(ids), Type: purpose });
  });
}
