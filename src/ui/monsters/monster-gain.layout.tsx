import { AniProgress } from '../effects/AniProgress';
import { Bar, Text } from '../look';

/** The template of the bars below a monster after a battle. */
export function GainBars({ name }: { name: string }) {
  return (
    <node name={name} active={false}>
      <Bar name="hpProgress" width={92} height={14} tone="red" y={2} />
      <Bar name="expProgress" width={92} height={18} tone="orange" y={-15}>
        <Bar name="expAddProgress" order={-1} width={92} height={18} tone="green">
          <AniProgress />
        </Bar>
        <Text name="label" look="picture" size={14} />
      </Bar>
    </node>
  );
}
