import type { Component, TextKey } from '#engine';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';

export function askForFriendship(owner: Component, id: number, answer: TextKey = 'RankingScene.ts3'): void {
  Scut.send({ ActionId: 2038, Ids: JSON.stringify([id]) }, () => toast(owner, phrase(answer)));
}
