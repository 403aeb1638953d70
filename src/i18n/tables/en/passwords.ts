export const passwords = {
  zxcvbn: {
    suggestion: {
      'add-word': 'Add another word or two. Uncommon words are better.',
      'all-uper': 'All-uppercase is almost as easy to guess as all-lowercase',
      'avoid-date-year-associated': 'Avoid dates and years that are associated with you',
      'avoid-recent-year': 'Avoid recent years',
      'avoid-repeated': 'Avoid repeated words and characters',
      'avoid-sequence': 'Avoid sequences',
      'avoid-year-associated': 'Avoid years that are associated with you',
      capitalization: "Capitalization doesn't help very much",
      'few-words': 'Use a few words, avoid common phrases',
      l33t: "Predictable substitutions like '@' instead of 'a' don't help very much",
      'longer-pattern': 'Use a longer keyboard pattern with more turns',
      'no-need-digits': 'No need for symbols, digits, or uppercase letters',
      reversed: "Reversed words aren't much harder to guess",
    },
    warnings: {
      common: 'This is a very common password',
      date: 'Dates are often easy to guess',
      name: 'Common names and surnames are easy to guess',
      'recent-year': 'Recent years are easy to guess',
      'repeat-multiple': 'Repeats like "abcabcabc" are only slightly harder to guess than "abc"',
      'repeat-single': 'Repeats like "aaa" are easy to guess',
      sequence: 'Sequences like abc or 6543 are easy to guess',
      'short-pattern': 'Short keyboard patterns are easy to guess',
      similar: 'This is similar to a commonly used password',
      'sole-name': 'Names and surnames by themselves are easy to guess',
      'straight-row': 'Straight rows of keys are easy to guess',
      'top-10': 'This is a top-10 common password',
      'top-100': 'This is a top-100 common password',
      word: 'A word by itself is easy to guess',
    },
  },
  passwordIndicator: {
    strength: {
      soso: 'So-so',
      good: 'Good',
    },
  },
  forgotPassword: {
    title: 'Forgot Password',
  },
  changePasswordSuccess: {
    title: 'Change Password',
  },
};
