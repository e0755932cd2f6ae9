import { at, Label, type NodeAttributes } from '#engine';
import { Picture, Text } from '../../ui/look';
import { growUpAttri } from '../../ui/monsters/growUpAttri';
import { GrowUpAttri } from '../../ui/monsters/growUpAttri.layout';
import { DnaGain as DnaGainLines } from './DnaGain';

/** The name and the level of a node, and what it does; for a dark ground. */
export function DnaGain({ width, ...place }: NodeAttributes & { width: number }) {
  const left = -width / 2;
  const level = { look: 'picture', bold: true, align: 'left', height: 28 } as const;
  return (
    <node name="gain" width={width} height={96} {...place}>
      <DnaGainLines
        skillName={at('name', Label)}
        skillLv={at('level', Label)}
        next={at('next')}
        upLabel={at('next/upLabel', Label)}
        growUpAttri={at('growUpAttri', growUpAttri)}
      />
      <Text name="name" look="light" bold align="left" y={32} width={width} height={30} />
      <Text name="level" {...level} x={left + 35} width={70} />
      <node name="next">
        <Picture name="img" image="ui/arrow_right" x={left + 84} width={22} height={22} />
        <Text name="upLabel" {...level} x={left + 130} width={60} />
      </node>
      <GrowUpAttri look="light" y={-42} width={width} height={54} />
    </node>
  );
}
