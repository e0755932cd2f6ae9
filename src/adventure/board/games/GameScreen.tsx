import { Align, at, type Children, call, Label, Sprite, type TextKey } from '#engine';
import { Backdrop, Box, colors, Picture, Text, TextButton } from '../../../ui/look';
import { TappingGame } from './TappingGame';

/** What `GameScreen` has for the component of a game. */
export const gameParts = {
  timeLabel: at('time/seconds', Label),
  scoreLabel: at('score/value', Label),
  fullMark: at('score/full'),
  clickStart: at('start'),
};

/** The whole screen for a game of a few seconds: its place, the time, the score, and what to do. */
export function GameScreen({
  name,
  logic,
  place,
  reward,
  titleKey,
  hintKey,
  children,
}: {
  name: string;
  logic: Children;
  /** Pictures of the place and of what a tap gives. */
  place: string;
  reward: string;
  titleKey: TextKey;
  hintKey: TextKey;
  children: Children;
}) {
  return (
    <node name={name} active={false} width={960} height={640}>
      {logic}
      <Align left={0} right={0} top={0} bottom={0} />
      <Backdrop image={place} />
      {children}
      <node name="time" width={112} height={112}>
        <Align top={14} />
        <Sprite image="home/menu/plate_big" />
        <Text name="seconds" look="title" size={50} y={4} width={90} height={64} />
      </node>
      <node name="score" width={220} height={64}>
        <Align left={24} top={20} />
        <Sprite image="ui/pill" />
        <Picture image={reward} x={-80} width={62} height={62} />
        <Text name="value" look="title" size={34} color={colors.gold} x={24} width={140} height={48} />
        <Text
          name="full"
          look="picture"
          x={14}
          y={-46}
          width={200}
          height={28}
          textKey={['已经满了！', '已經滿了！', 'That is all you can get!']}
        />
      </node>
      <Box name="start" kind="board" width={820} height={140}>
        <Align bottom={20} />
        <Picture image={reward} x={-342} width={96} height={96} />
        <Text
          look="title"
          color={colors.gold}
          textKey={titleKey}
          align="left"
          x={-60}
          y={36}
          width={440}
          height={40}
        />
        <Text look="light" textKey={hintKey} align="left" x={-45} y={-22} width={470} height={66} />
        <TextButton
          name="button"
          x={286}
          width={208}
          height={84}
          size={34}
          textKey={['开始', '開始', 'Start!']}
          click={call(TappingGame, 'onClickStart')}
        />
      </Box>
    </node>
  );
}
