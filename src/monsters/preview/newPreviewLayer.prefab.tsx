import { MonsterPreview } from './newPreviewLayer.layout';

export default <MonsterPreview />;
