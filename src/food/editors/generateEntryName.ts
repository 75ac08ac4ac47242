import { capitalize } from "@/values/capitalize";

const ADJECTIVES =
  "brave calm clever cozy crisp eager gentle happy hearty humble jolly keen lively lucky mellow " +
  "merry nimble plucky quiet rustic savory silly snug spry sunny swift tasty tidy wandering zesty";
const NOUNS =
  "badger bison cedar clover comet ferret finch gecko harbor heron lantern lynx maple meadow otter " +
  "panda pebble puffin quokka raccoon robin sparrow thistle tortoise walrus willow wombat yak";

/** For a food that is saved without a name: "Jolly Otter". Each call gives another one. */
export function generateEntryName(): string {
  return [ADJECTIVES, NOUNS].map(pickWord).join(" ");
}

function pickWord(list: string): string {
  const words = list.split(" ");
  const word = words[Math.floor(Math.random() * words.length)] ?? "";
  return capitalize(word);
}
