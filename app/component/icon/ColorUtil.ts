import { designSystemColor } from '@/shared/Color';

const colorByToken = new Map<string, string>(
  Object.entries(designSystemColor).flatMap(([group, colors]) =>
    Object.entries(colors).map(([name, color]) => [`${group}.${name}`, color] as const),
  ),
);

export class ColorUtil {
  /** The colour that a token such as "Icon.Default" names, or nothing when no entry has that name. */
  static getColor(token: string): string | undefined {
    const [group, name] = token.split('.');
    return colorByToken.get(`${group}.${name}`);
  }
}
