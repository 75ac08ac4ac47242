// On a phone nothing leads to what lies behind.
export {};
