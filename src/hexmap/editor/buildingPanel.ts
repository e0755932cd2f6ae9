import { Component } from '#engine';
import type { mapMgr } from '../mapMgr';

/** Where the world map is built: buildings to choose, and the map's file. */
export class buildingPanel extends Component {
  mapMgr!: mapMgr;
}
