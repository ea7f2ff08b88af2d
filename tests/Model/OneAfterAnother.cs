// Log, folders and the state of the game belong to the whole process; the tests set them by hand.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
