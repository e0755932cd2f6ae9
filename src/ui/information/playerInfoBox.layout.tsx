import { at, Label } from '#engine';
import { Box, Text } from '../look';
import { playerInfoBox as PlayerInfoBox } from './playerInfoBox';

/** Stands below a bar of currencies. */
export function InfoBox() {
  return (
    <Box name="infoBox" kind="board" active={false} y={-62} width={300} height={64}>
      <PlayerInfoBox label={at('text', Label)} />
      <Text name="text" look="light" size={18} width={276} height={52} />
    </Box>
  );
}
