/** The sheet that tells about a skill: what a `monsterSkillInfo` has in its layout. */

import { Arrange, at, type Call, Label, type NodeAttributes, RichText, Sprite } from '#engine';
import { CloseButton, Picture, Text } from '../look';

export const skillSheetFields = {
  contentNode: at('content'),
  skillSp: at('content/head/icon', Sprite),
  skillName: at('content/head/name', Label),
  skillLevel: at('content/head/level', Label),
  skillDes: at('content/description', RichText),
  skillDesContent: at('content/levels'),
  skillDesItem: at('line'),
};

export function SkillSheet({ width, close, ...place }: NodeAttributes & { width: number; close: Call }) {
  const inner = width - 100;
  return (
    <node name="content" width={width} {...place}>
      <Sprite image="ui/panel" />
      <Arrange as="column" gapY={14} padding={52} fits />
      <node name="head" width={inner} height={100}>
        <Picture name="icon" x={50 - inner / 2} width={100} height={100} />
        <Text name="name" look="heading" align="left" x={60} y={20} width={inner - 130} height={36} />
        <Text name="level" bold align="left" x={60} y={-20} width={inner - 130} height={30} />
        <CloseButton x={width / 2 - 18} y={84} click={close} />
      </node>
      <Text name="description" rich align="left" size={20} width={inner} />
      <node name="levels" width={inner}>
        <Sprite image="ui/board" />
        <Arrange as="column" gapY={8} padding={18} fits />
      </node>
    </node>
  );
}

/** What the lines for the levels are copies of; it stands beside a sheet of that width. */
export function SkillSheetLine({ width }: { width: number }) {
  return <Text name="line" active={false} look="light" rich align="left" size={19} width={width - 140} />;
}
