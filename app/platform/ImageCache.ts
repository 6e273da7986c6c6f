import { phoneModule } from './phoneModule';

interface ImageCache {
  clearMemory(): void;
}

/** The decoded pictures that image views keep at hand. */
export const ImageCache = phoneModule<ImageCache>('ImageCache', { clearMemory() {} });
