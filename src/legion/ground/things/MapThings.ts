import { Component } from '#engine';

/** What stands on the war map: mines, monsters, boxes, camps, the boss and other players. */
export class MapThings extends Component {}
