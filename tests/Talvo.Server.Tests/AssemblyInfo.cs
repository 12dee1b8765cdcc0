// The key of encrypted downloads belongs to the process, so the tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
