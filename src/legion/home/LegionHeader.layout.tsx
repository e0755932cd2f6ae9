import { at, Label, type NodeAttributes, ProgressBar, Sprite } from '#engine';
import { Bar, Box, colors, Picture, Text } from '../../ui/look';
import { LegionHeader } from './LegionHeader';

const HEIGHT = 128;
/** The room that the flag takes at the left. */
const FLAG = 124;
const PADDING = 18;

/** The head of the legion's panels, on a board of its own. What it tells of the legion spreads over the width. */
export function LegionHeaderLayout({ width = 820, ...place }: NodeAttributes) {
  const room = width - FLAG - PADDING;
  const left = FLAG - width / 2;
  // The name and the experience need more room than the facts beside them.
  const [wide, narrow] = [room * 0.58, room * 0.42 - PADDING];
  const facts = { x: left + room - narrow / 2, width: narrow, height: 28, align: 'left' } as const;
  return (
    <Box name="header" kind="board" width={width} height={HEIGHT} {...place}>
      <LegionHeader
        icon={at('flag', Sprite)}
        nameLabel={at('name', Label)}
        ceLabel={at('power', Label)}
        lvLabel={at('level', Label)}
        progressBar={at('experience', ProgressBar)}
        barLabel={at('experience/text', Label)}
        leaderName={at('leader', Label)}
        memberCount={at('members', Label)}
        rankLabel={at('rank', Label)}
      />
      <Picture name="flag" x={left - FLAG / 2 + 4} width={96} height={96} />
      <Text
        name="name"
        look="light"
        bold
        size={25}
        color={colors.gold}
        x={left + wide / 2}
        y={36}
        width={wide}
        height={34}
        align="left"
      />
      <Text name="level" look="light" x={left + 32} width={64} height={28} align="left" />
      <Bar name="experience" tone="green" x={left + 68 + (wide - 68) / 2} width={wide - 68} height={26}>
        <Text name="text" look="picture" size={17} width={wide - 90} height={24} />
      </Bar>
      <Text
        name="leader"
        look="light"
        size={20}
        x={left + wide / 2}
        y={-36}
        width={wide}
        height={28}
        align="left"
      />
      <Picture image="arena/power" x={left + room - narrow + 12} y={36} width={28} height={28} />
      <Text
        name="power"
        look="light"
        bold
        size={23}
        {...facts}
        x={facts.x + 18}
        y={36}
        width={narrow - 36}
        height={32}
      />
      <Text name="members" look="light" size={20} {...facts} />
      <Text name="rank" look="light" size={20} {...facts} y={-36} />
    </Box>
  );
}
