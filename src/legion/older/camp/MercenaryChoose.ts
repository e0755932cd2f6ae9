import { Component } from '#engine';

/** The player chooses the monster that he hires out next. */
export class MercenaryChoose extends Component {}
