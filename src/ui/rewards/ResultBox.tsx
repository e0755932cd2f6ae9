import { at, Button, type Children, call, Label, Spine, Sprite, type TextKey } from '#engine';
import { Box, Popup, Text } from '../look';
import { newCopyTipsBox } from './newCopyTipsBox';

/** What `ResultBox` has for the component of a box. */
export const resultParts = {
  headFx: at('content/get_word', Spine),
  contentNode: at('content'),
  tipsLabel: at('content/tips', Label),
};

/** A box that tells a result, under a ribbon with a sign above it. A tap anywhere closes it. */
export function ResultBox({
  name,
  logic,
  sign,
  isDefeat = false,
  titleKey,
  height,
  children,
}: {
  name: string;
  /** The box's component, and others for its root. */
  logic: Children;
  /** The skeleton behind the ribbon. */
  sign: 'head_reward' | 'head_win' | 'head_lose';
  isDefeat?: boolean;
  titleKey: TextKey;
  /** Of the board below the ribbon. */
  height: number;
  children: Children;
}) {
  const top = height / 2;
  return (
    <Popup name={name}>
      {logic}
      <Button click={[call(newCopyTipsBox, 'onClickClose')]} zoom={1} />
      <node name="content" y={-20}>
        <node name="get_word" y={top + 48}>
          <Spine path={`Spine/${sign}/${sign}`} />
        </node>
        <Box name="board" kind="board" width={680} height={height}>
          {children}
        </Box>
        <node name="ribbon" y={top + 6}>
          <Sprite image={isDefeat ? 'ui/ribbon_lose' : 'ui/ribbon_win'} />
          <Text look="title" textKey={titleKey} y={10} width={280} height={48} />
        </node>
        <Text name="tips" look="light" size={20} y={-top - 24} />
      </node>
    </Popup>
  );
}
