// The engine's state is process-wide, so tests run sequentially.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
