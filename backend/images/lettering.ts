import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inflateSync } from 'node:zlib';

/** The app's own faces, so that an image's words look alike on every machine. */
const faces = {
  heading: '@fontsource/fraunces/files/fraunces-latin-600-normal.woff',
  headingItalic: '@fontsource/fraunces/files/fraunces-latin-600-italic.woff',
  text: '@fontsource/figtree/files/figtree-latin-400-normal.woff',
  boldText: '@fontsource/figtree/files/figtree-latin-700-normal.woff',
};

/** The package ships the typeface compressed for browsers, but the renderer only reads it uncompressed. */
function unpacked(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  const tables = Array.from({ length: count }, (_, index) => {
    const at = 44 + index * 20;
    const [from, packedLength, length] = [
      woff.readUInt32BE(at + 4),
      woff.readUInt32BE(at + 8),
      woff.readUInt32BE(at + 12),
    ];
    const packed = woff.subarray(from, from + packedLength);
    return {
      tag: woff.subarray(at, at + 4),
      checksum: woff.subarray(at + 16, at + 20),
      data: packedLength < length ? inflateSync(packed) : packed,
    };
  });
  const head = Buffer.alloc(12 + count * 16);
  woff.copy(head, 0, 4, 8);
  head.writeUInt16BE(count, 4);
  let end = head.length;
  const bodies = tables.map(({ tag, checksum, data }, index) => {
    const at = 12 + index * 16;
    tag.copy(head, at);
    checksum.copy(head, at + 4);
    head.writeUInt32BE(end, at + 8);
    head.writeUInt32BE(data.length, at + 12);
    const padded = Buffer.concat([data, Buffer.alloc(-data.length & 3)]);
    end += padded.length;
    return padded;
  });
  return Buffer.concat([head, ...bodies]);
}

/** The faces as files that the renderer can load; a machine's own fonts are left alone. */
export function letteringFonts() {
  const folder = join(tmpdir(), 'tolvik-images');
  mkdirSync(folder, { recursive: true });
  const fontFiles = Object.entries(faces).map(([name, face]) => {
    const file = join(folder, `${name}.ttf`);
    writeFileSync(file, unpacked(readFileSync(require.resolve(face))));
    return file;
  });
  return { fontFiles, loadSystemFonts: false };
}
