/**
 * Reading all of the app's code keeps a browser busy for a good part of a second. One turn later, what `begin` asks for is
 * on its way first.
 */
setTimeout(() => require('./register')); // oxlint-disable-line no-require-imports
