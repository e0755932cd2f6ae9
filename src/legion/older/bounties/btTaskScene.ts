import { Component } from '#engine';

/** What the members of the legion do two at a time, for a bounty. */
export class btTaskScene extends Component {}
