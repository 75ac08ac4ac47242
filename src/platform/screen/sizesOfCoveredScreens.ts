// A covered screen keeps its sizes on a phone.
export {};
