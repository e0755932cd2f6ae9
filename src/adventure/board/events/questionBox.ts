import { type Label, log, type Node, random, Toggle, ToggleGroup } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { TextId } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';

declare module '../../../core/panels' {
  interface Panels {
    questionBox: questionBox;
  }
}

declare module '../../../core/tables/rows' {
  interface Tables {
    quizData: QuizRow;
  }
}

/** A question with up to four answers. The first one is right; an empty text is no answer. */
interface QuizRow {
  id: number;
  queDesId: TextId;
  ansId1: TextId;
  ansId2: TextId;
  ansId3: TextId;
  ansId4: TextId;
}

/** A row of `quizData`, and the number of the answer that the player has chosen. */
interface QuizAnswer {
  question: number;
  answer: string;
}

/** Asks the player a question. */
export class questionBox extends BoxLayer {
  questionDesLabel!: Label;
  /** Holds a row for each answer; one of them is chosen. */
  ansList!: Node;

  _curSelQue = 0;
  _curSelAns = '';
  private _onOkFunc: (answer: QuizAnswer | null) => void = () => {};

  /** Gives the player's answer, or null where there is none. */
  initData(): Promise<QuizAnswer | null> {
    const index = CommonData.getRandomNum(1, tables.quizData.length - 1);
    const row = tables.quizData[index];
    if (!row) {
      log.info(`答题库答题ID:${index}为空`);
      this.node.active = false;
      return Promise.resolve(null);
    }
    this.show();
    this._curSelQue = index;
    this.questionDesLabel.text = CommonData.set_lg_func(row.queDesId);
    this.showAnswers(row);
    return new Promise((answer) => {
      this._onOkFunc = answer;
    });
  }

  onSelAns(answer: string): void {
    this._curSelAns = answer;
  }

  onClickOk(): void {
    if (this._curSelAns) this.end({ question: this._curSelQue, answer: this._curSelAns });
    else toast(this, phrase(['请选择一个选项', '請選擇一個選項', 'Choose an answer']));
  }

  onClickClose(): void {
    this.end(null);
  }

  private end(answer: QuizAnswer | null): void {
    if (this.isLeaving) return;
    this.leave();
    this._onOkFunc(answer);
  }

  private showAnswers({ ansId1, ansId2, ansId3, ansId4 }: QuizRow): void {
    const answers = [ansId1, ansId2, ansId3, ansId4]
      .map((id, index) => ({ number: String(index + 1), text: CommonData.set_lg_func(id) }))
      .filter(({ text }) => text !== '');
    const order = shuffled(answers);
    for (const [place, node] of this.ansList.children.entries()) {
      const answer = order[place];
      node.active = answer !== undefined;
      if (!answer) continue;
      node.at('ansLabel').need<Label>('Label').text = answer.text;
      node.need(Toggle).click = [() => this.onSelAns(answer.number)];
    }
    this.ansList.need(ToggleGroup).chosen = 0;
    this.onSelAns(order[0]?.number ?? '');
  }
}

function shuffled<Entry>(entries: readonly Entry[]): Entry[] {
  return entries
    .map((entry) => ({ entry, place: random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ entry }) => entry);
}
