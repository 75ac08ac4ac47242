// On the phone a finger that drags something has never pressed it.
export {};
