import { Component, type RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { ChapterStage, type ChapterState } from '../records';

const outlined = (color: string, text: string): string =>
  `<color=${color}><outline\u00a0color=#180716\u00a0width=2>${text}</color>`;

/** How far the player has come with the chapter, in words. */
export class TaskState extends Component {
  /** The pictures of a chapter that is still to be done, and of one that is. */
  bodylist: readonly string[] = [];
  body!: Sprite;
  text!: RichText;
  /** The number of the chapter. */
  text2!: RichText;

  setState({ Section, State, Process, ProcessValue }: ChapterState): void {
    const chapter = tables.JuqingMissionData[Section];
    if (!chapter) return;
    const { capid, nameid, openlv } = chapter;
    const number = phrase(['第{0}章', '第{0}章', 'Chapter {0}']);
    this.text2.text = CommonData.replaceStr(outlined('#fffbdb', number), capid);
    const name = CommonData.set_lg_func(nameid);
    if (State === ChapterStage.locked) {
      const words = phrase([
        '<color=#c7dbf6>领主</color><color=red>{0}级</color>开启',
        '<color=#c7dbf6>領主</color><color=red>{0}級</color>開啟',
        '<color=#c7dbf6>Opens at</color> <color=red>level {0}</color>',
      ]);
      this.show(0, true, CommonData.replaceStr(words, openlv));
    } else if (State === ChapterStage.running) {
      const words = outlined('#fffbdb', '{0}') + outlined('green', '({1}/{2})');
      this.show(0, false, CommonData.replaceStr(words, name, Process, ProcessValue));
    } else if (State === ChapterStage.done) {
      const words = phrase([
        '<color=#c7dbf6>{0}</color>{<color=green>完成</color>}',
        '<color=#c7dbf6>{0}</color>{<color=green>完成</color>}',
        '<color=#c7dbf6>{0}</color>{<color=green>done</color>}',
      ]);
      this.show(1, false, CommonData.replaceStr(words, name));
    }
  }

  private show(body: number, grey: boolean, text: string): void {
    this.body.image = this.bodylist[body] ?? '';
    this.body.grey = grey;
    this.text.text = text;
  }
}
