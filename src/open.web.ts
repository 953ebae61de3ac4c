// This waits until the first requests have been sent. A slow phone would stand still if both ran together.
setTimeout(() => require('./register'));
