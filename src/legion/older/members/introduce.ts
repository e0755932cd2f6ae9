/*
 * Asks for a player by his id with request 2076, then opens the box about him and gives its button
 * the offer of friendship. An answer without a player opens nothing.
 */
import type { Component } from '#engine';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { askForFriendship } from '../../../social/friends/ask-for-friendship';

/** Shows who somebody is, and lets the player make friends with him. */
export function introduce(owner: Component, id: number): void {
  Scut.sendFrom(owner, { ActionId: 2076, Id: id }, ({ Items: [player] }) => {
    if (!player) return;
    KovData.panelLoadFunc(owner, 'prefabs/userInfomationBox', null, player);
    KovData.panelLoadFunc(owner, 'prefabs/userInfomationBox', 'set_click_btn', () => {
      askForFriendship(owner, id, 'associationScene.yqhy');
    });
  });
}
