// A moment after what is asked first: a slow phone would stand still for as long as both take.
setTimeout(() => require('./register'));
