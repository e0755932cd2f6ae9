import type { VideoEvent, VideoOverlay } from '../host';
import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { host } from '../platform/current-host';
import { Overlaid } from './Overlaid';

export interface VideoMoment {
  video: Video;
  event: VideoEvent | 'stopped';
}

/** Shows a video while its node shows. */
export class Video extends Overlaid<VideoOverlay> {
  url = '';
  event: Reaction<VideoMoment>[] = [];

  play(): void {
    this.overlay?.play();
  }

  /** Ends it for good. */
  stop(): void {
    this.onDisable();
    this.tell('stopped');
  }

  protected override open(): VideoOverlay | null {
    return host().openVideo?.(this.url, (event) => this.tell(event)) ?? null;
  }

  private tell(event: VideoMoment['event']): void {
    react(this.event, { video: this, event });
  }
}
