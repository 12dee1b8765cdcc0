using System.Collections.Concurrent;

namespace Stage;

/// <summary>An interned uniform name. Per-frame code should cache it in a static field.</summary>
public readonly record struct ShaderId(int Number)
{
    private static readonly ConcurrentDictionary<string, ShaderId> Ids = new();
    private static readonly ConcurrentDictionary<int, string> Names = new();
    private static int _last;

    public static implicit operator ShaderId(string name) => Ids.GetOrAdd(name, Register);

    /// <summary>Ids are serialized by name, because the numbers differ between runs.</summary>
    internal string Name => Names[Number];

    public override string ToString() => Name;

    private static ShaderId Register(string name)
    {
        var id = new ShaderId(Interlocked.Increment(ref _last));
        Names[id.Number] = name;
        return id;
    }
}
