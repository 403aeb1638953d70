/**
 * What tests have prepared for the next requests or orders. An entry serves `times` of them: one by default, and all
 * with 0.
 */
export class Prepared<Entry extends { times?: number }> {
  private entries: { entry: Entry; left: number }[] = [];

  add(entry: Entry) {
    this.entries.push({ entry, left: entry.times === 0 ? Infinity : (entry.times ?? 1) });
  }

  take(fits: (entry: Entry) => boolean): Entry | undefined {
    const next = this.entries.find(({ entry, left }) => left > 0 && fits(entry));
    if (next) next.left--;
    return next?.entry;
  }
}
