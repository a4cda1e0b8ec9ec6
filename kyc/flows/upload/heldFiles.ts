import { discardFile } from '@device/files/discardFile';

/** Copies that the app has made of the user's documents. */
const held = new Set<string>();
/** Screens that show or send them. */
let users = 0;

export const holdFile = (address: string) => held.add(address);

/** For as long as it isn't called off, the files stay; with the last user they go. */
export function keepHeldFiles(): () => void {
  users += 1;
  return () => {
    users -= 1;
    if (users === 0) {
      held.forEach(discardFile);
      held.clear();
    }
  };
}
