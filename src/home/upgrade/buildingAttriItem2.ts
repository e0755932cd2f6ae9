import { Component, type Label, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** A level to come that brings something which most levels don't. */
export class buildingAttriItem2 extends Component {
  label1!: Label;
  label2!: RichText;

  initData(building: string, level: number, name: string, value: number): void {
    const when = phrase(['{0}{1}级解锁', '{0}{1}級解鎖', '{0} Lv.{1}']);
    this.label1.text = CommonData.replaceStr(when, building, level);
    this.label2.text = `${name} <color=green>${value}</color>`;
  }
}
