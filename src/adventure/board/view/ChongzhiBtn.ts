import { Component, scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { loadNode } from '../../../core/common/loadNode';
import { phrase } from '../../../texts/phrases';
import type { PromptBox } from '../../../ui/boxes/PromptBox';
import type { CopyLogic2 } from '../CopyLogic2';

/** Begins the board anew, if the player really wants that. */
export class ChongzhiBtn extends Component {
  onClick(): void {
    const board = scenes.running.at('Game').need<CopyLogic2>('CopyLogic2');
    if (!board._fsm?.is('none') && !board.checkPlayerIdle()) return;
    const host = scenes.running.at('Canvas/loadNode').need<loadNode>('loadNode');
    const prompt = host._set_load_node_func('PromptBox')!.need<PromptBox>('PromptBox');
    prompt.AccordingContent(1);
    prompt.textType(4, phrase(['是否重置副本', '是否重置副本', 'Reset this adventure?']));
    prompt.set_call_func(() => board.beginAnew());
    prompt.set_cancel_func(null);
  }

  onPlayEffect(): void {
    AudioMng.running.playButton();
  }
}
