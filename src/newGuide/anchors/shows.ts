/*
 * Supplies the extra actions steps take when they start or end. `prepareStep` spreads the entry
 * named by `specialop` over the step's own show, so a hook given here replaces the own one of the
 * same name and leaves the other in place. The entries that save data fill `offered`, against
 * which conditions.ts later measures.
 */
import { type SceneName, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { dyPrefab, type StepPanel, type StepShow } from '../StepPanel';
import { findBattle, resumeBattle, stopBattle } from './battle-clock';
import { countOffered, offered } from './food';
import { CITY } from './paths';
import { forBuildings } from './tutorial-buildings';

/** What steps do beside pointing at something, by the names in their tables. */
export const showFunc: Readonly<Record<string, StepShow>> = {
  引擎动画2: panel(dyPrefab.loginAction),
  选蛋: panel(dyPrefab.eggChoose),
  格子说明书: panel(dyPrefab.copyGridInfoBox),
  ...forBuildings(
    (name) => `${name}解锁表现`,
    ({ id }) => panel(dyPrefab.buildingUnlockEffect, id),
  ),

  战斗停止: { endShowFunc: stopBattle },
  战斗继续: { endShowFunc: resumeBattle },
  新手BOSS关增加蝙蝠怪: {
    startShowFunc() {
      resumeBattle();
      findBattle()?.userGuidbeginNextRound();
    },
  },

  关闭建筑详情界面: {
    startShowFunc() {
      const details = scenes.running.find(`${CITY}/building`);
      if (details) details.active = false;
    },
  },
  怪兽升级数据保存: {
    startShowFunc() {
      offered.monsters = countOffered('monsters');
    },
  },
  图腾强化数据保存: {
    startShowFunc() {
      offered.totems = countOffered('totems');
    },
  },

  返回场景: { startShowFunc: () => void CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false) },
  跳转场景: {
    // A row without `endScene`, or one whose scene is running already, changes nothing.
    startShowFunc({ curGuideDataItem }) {
      const scene = curGuideDataItem?.row.endScene;
      if (scene && scene !== scenes.running.name) CommonData.onShowNextScene(scene as SceneName);
    },
  },
};

function panel<Value>(shown: StepPanel<Value>, value?: Value): StepShow {
  return {
    // The result is dropped; that the panel has ended is learnt from its `effectEndCheck`.
    startShowFunc: (guide) => void shown.startShowFunc(guide, value),
    endShowFunc: () => shown.endShowFunc(),
  };
}
