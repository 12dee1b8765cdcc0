// There is one stage in a process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
