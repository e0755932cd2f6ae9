import { Component } from '#engine';

/** The sounds of a scene. Stands on the node "Game". */
export class AudioMng extends Component {}
