using System.Diagnostics.CodeAnalysis;

namespace Korvat.Utils;

/// <summary>A typed weak reference.</summary>
public sealed class WeakReference<T>(T? target, bool trackResurrection)
    where T : class
{
    private readonly System.WeakReference<T?> _reference = new(target, trackResurrection);

    public WeakReference(T? target)
        : this(target, trackResurrection: false) { }

    /// <summary>The target, or null if it has been collected.</summary>
    public T? Target => _reference.TryGetTarget(out var target) ? target : null;

    public bool TryGetTarget([NotNullWhen(true)] out T? target) => _reference.TryGetTarget(out target);
}
