import { ZxcvbnFactory } from '@zxcvbn-ts/core';
import { adjacencyGraphs, dictionary } from '@zxcvbn-ts/language-common';

/** The rating runs at every key, and its time grows fast with the length. What follows this many changes no verdict. */
const RATED_LENGTH = 64;

/** Without its word lists it would take "password1" for good. Without texts it answers with its messages' names. */
export const estimator = new ZxcvbnFactory({ dictionary, graphs: adjacencyGraphs, maxLength: RATED_LENGTH });
