import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { phrase } from '../../texts/phrases';
import { stageMap } from './maps';
import type { CaptureEntry } from './records';

/** The card of a chapter. */
export class CaptureItem extends Component {
  bg!: Sprite;
  borderSp!: Sprite;
  /** The frames of a plain card, and of the chapter to go on with. */
  borderFrams: string[] = [];
  /** The marks of a cleared chapter, and of a star chest that waits. */
  passNode!: Node;
  newItem!: Node;
  titleLabel!: Label;
  titleDes!: Label;
  starNode!: Node;
  starLabel!: Label;
  lockLabel!: Label;
  darkBg!: Node;

  private chapter: CaptureEntry | null = null;

  initData(chapter: CaptureEntry): void {
    const { rowid, isSel, isOpen, StarCount, maxstar } = chapter;
    this.chapter = chapter;
    KovData._set_loader_photo(this.bg, `newStageCopy/zj_${rowid}`);
    this.borderSp.image = this.borderFrams[isSel ? 1 : 0] ?? '';
    this.bg.node.scale = isSel ? 1 : 0.95;
    this.passNode.active = chapter.IsClear;
    this.newItem.active = chapter.IsRed;
    this.titleLabel.text = CommonData.replaceStr(phrase(['第{0}章', '第{0}章', 'Chapter {0}']), rowid);
    this.titleDes.text = CommonData.nameOf(chapter);
    this.starLabel.text = `${StarCount}/${maxstar}`;
    this.starNode.active = isOpen;
    this.starLabel.node.active = isOpen;
    this.darkBg.active = !isOpen;
    this.lockLabel.text = isOpen ? '' : whyClosed(chapter);
  }

  onClick(): void {
    if (!this.chapter?.isOpen) return;
    CommonData._isInCopyDetail = true;
    stageMap().openChapter(this.chapter.rowid);
  }
}

function whyClosed({ Lvlimit }: CaptureEntry): string {
  const level = CommonData.getPlayerInfo()?.Level ?? 0;
  if (level >= Lvlimit)
    return phrase(['通关上一关开启', '通關上一關開啟', 'Opens when you have cleared the chapter before it']);
  return CommonData.replaceStr(
    phrase(['玩家等级{0}开启', '玩家等級{0}開啟', 'Opens at player level {0}']),
    Lvlimit,
  );
}
