/** The context of a text such as "of 150 g". In Polish one says "ze 150 g", but "z 200 g". */
export function ofContext(wholeAmount: number): "ze" | undefined {
  return wholeAmount >= 100 && wholeAmount < 200 ? "ze" : undefined;
}
