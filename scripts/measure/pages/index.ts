// Loads one of two pages, chosen by an environment variable; `require` inside the branches runs
// only the chosen one.
if (process.env.EXPO_PUBLIC_PAGE === 'messages') {
  require('./messages');
} else {
  require('./bare');
}
