import { ZxcvbnFactory } from '@zxcvbn-ts/core';
import { adjacencyGraphs, dictionary } from '@zxcvbn-ts/language-common';

/**
 * How many characters of a password are rated. The rating runs at each keystroke and takes much longer for a long text.
 * Characters after these don't change the result.
 */
const RATED_LENGTH = 64;

/** Without word lists it would rate "password1" as good. It gets no texts, so it returns the names of its messages. */
export const estimator = new ZxcvbnFactory({ dictionary, graphs: adjacencyGraphs, maxLength: RATED_LENGTH });
