import { at, Button, type Children, call, Label, Spine, Sprite, type TextKey } from '#engine';
import { Popup, Text } from '../look';
import { newCopyTipsBox } from './newCopyTipsBox';
import { Sheet } from './Sheet';

/** What `ResultBox` has for the component of a box. */
export const resultParts = {
  headFx: at('content/get_word', Spine),
  contentNode: at('content'),
  tipsLabel: at('content/tips', Label),
};

const MARGIN = 104;

/** Where the middle of the text stands: the ribbon takes more room than the lower edge. */
export const MIDDLE = -6;

/** A box that tells a result, under a ribbon with a sign above it. A tap anywhere closes it. */
export function ResultBox({
  name,
  logic,
  sign,
  isDefeat = false,
  titleKey,
  text,
  longest = Number.POSITIVE_INFINITY,
  children,
}: {
  name: string;
  /** The box's component, and others for its root. */
  logic: Children;
  /** The skeleton behind the ribbon. */
  sign: 'head_reward' | 'head_win' | 'head_lose';
  isDefeat?: boolean;
  titleKey: TextKey;
  /** The path, from the sheet, to what is as high as all that is written there. Its middle is at `MIDDLE`. */
  text: string;
  /** The most of it that shows. */
  longest?: number;
  children: Children;
}) {
  const top = MARGIN / 2;
  return (
    <Popup name={name}>
      {logic}
      <Button click={[call(newCopyTipsBox, 'onClickClose')]} zoom={1} />
      <node name="content" y={-22}>
        <node name="get_word" y={top + 48}>
          <Spine path={`Spine/${sign}/${sign}`} />
        </node>
        <node name="board" width={700} height={MARGIN}>
          <Sprite image="ui/panel" />
          <Sheet
            text={at(`/content/board/${text}`)}
            longest={longest}
            margin={MARGIN}
            above={[at('/content/get_word'), at('/content/ribbon')]}
            below={[at('/content/tips')]}
          />
          {children}
        </node>
        <node name="ribbon" y={top + 6}>
          <Sprite image={isDefeat ? 'ui/ribbon_lose' : 'ui/ribbon_win'} />
          <Text name="title" look="title" textKey={titleKey} y={10} width={280} height={48} />
        </node>
        <Text name="tips" look="picture" y={-top - 24} />
      </node>
    </Popup>
  );
}
