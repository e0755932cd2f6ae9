import { log, type Point } from '#engine';
import type { BuildingInfo, ChatMessage } from '../records';
import { type EvolutionNode, state } from './state';

// What screens leave for the next one in fields that have functions of their own

export function setBuildingInfo(info: BuildingInfo | null): void {
  if (info) state._buildingInfo = info;
}

export function getBuildingInfo(): BuildingInfo | undefined {
  return state._buildingInfo;
}

/** The player who is visited or fought next. */
export function setDefendUserId(id: number): void {
  state._defendUserId = id;
}

export function setScenePage(page: number): void {
  state._scene_page = page;
}

export function setActPage(id: number): void {
  state._actPage = id;
}

export function getActPage(): number {
  return state._actPage;
}

/** Has the arena open on its blade page. */
export function setBladeScene(on: boolean): void {
  state._go_jjc_Blade = on;
}

export function getBladeScene(): boolean {
  return state._go_jjc_Blade;
}

export function setZhudiBossPos({ x, y }: Point): void {
  state._zhudiBossPos = { x, y };
}

export function getZhudiBossPos(): Point | undefined {
  return state._zhudiBossPos;
}

export function setCurEvolutionSKillData(node: EvolutionNode | null): void {
  state._EvolutionSKillData = node;
}

export function getCurEvolutionSKillData(): EvolutionNode | null {
  return state._EvolutionSKillData;
}

export function setCurOldStarCount(chapter: number, stars: number): void {
  state._curOldStarCount.curCap = chapter;
  state._curOldStarCount.StarCount = stars;
}

export function getCurOldStarCount(): { curCap: number; StarCount: number } {
  return state._curOldStarCount;
}

export function getUpLevelAtt(): number {
  return state._upLevelAtt;
}

// Tutorial

export function updateGuid(big: number, small: number): void {
  state._guidBig = big;
  state._guidSmall = small;
  log.info('tutorial step', big, small);
}

/** The server keeps the step; the device keeps nothing. */
export function saveStepToLocal(_big: number, _small: number): void {}

// Chat

const messagesKept = 40;

/** Keeps the last messages for when the chat opens again. */
export function setMessageCache(messages: ChatMessage[]): void {
  state._tmpMessage = messages.length > messagesKept ? messages.slice(-messagesKept) : messages;
}

export function getMessageCache(): ChatMessage[] {
  return state._tmpMessage ?? [];
}
