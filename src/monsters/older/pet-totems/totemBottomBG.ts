import { Component } from '#engine';

/** The totems that the selected monster wears. */
export class totemBottomBG extends Component {}
