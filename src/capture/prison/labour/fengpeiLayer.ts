import { Component } from '#engine';

/** Where the player chooses captives for a building. */
export class fengpeiLayer extends Component {}
