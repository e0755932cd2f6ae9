/*
 * Builds the dialog that ends in a question: the shared `Talk` layout with two answers on top,
 * which stay hidden until `guideDialog2` activates them. The upper button drops the tutorial, the
 * lower one keeps it.
 */
import { at, Clips, call } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { TextButton } from '../../ui/look';
import { Talk, talkParts } from './dialog.layout';
import { guideDialog2 as GuideDialog2 } from './guideDialog2';

export default (
  <Talk name="guideDialog2">
    <GuideDialog2 {...talkParts} BtnNode={at('answers')} />
    <node name="answers" active={false} y={20}>
      <Clips clips={popupClips} playOnShow />
      <TextButton
        name="skip"
        tone="clay"
        y={100}
        width={240}
        textKey={['我认识路', '我認識路', 'I know my way']}
        click={call(GuideDialog2, 'onClickPassOK')}
      />
      <TextButton
        name="keep"
        y={-40}
        width={240}
        textKey={['带我逛逛', '帶我逛逛', 'Show me around']}
        click={call(GuideDialog2, 'onClickPassNo')}
      />
    </node>
  </Talk>
);
