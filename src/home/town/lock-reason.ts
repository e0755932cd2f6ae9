import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { Building } from './records';

/** What has to happen before a building stands. */
export function lockReason({ id, xzLevel }: BuildingEntry): string {
  const feature = allRows('MainOpenData').find((row) => row.guaideid === id);
  if (feature && id === Building.timeDoor) {
    const stage = tables.newStageCopyDetailData[feature.mapid];
    const text = phrase([
      '通关[{0}]关卡后开启',
      '通關[{0}]關卡後開啟',
      'Opens when you have cleared the stage [{0}]',
    ]);
    return CommonData.replaceStr(text, stage ? CommonData.nameOf(stage) : '');
  }
  if (feature && feature.locktool > 0) {
    return phrase([
      '该建筑需要零件进行修复，可在冒险中获取哦！',
      '該建築需要零件進行修復，可在冒險中獲取哦！',
      'This building needs parts for its repair. You find them in adventures!',
    ]);
  }
  return `${phrase('Home_tribal_scene.ts7')}${xzLevel ?? ''}${phrase('Home_tribal_scene.ts8')}`;
}
