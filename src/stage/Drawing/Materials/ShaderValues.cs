/*
 * Keeps uniform values in an unsorted list that is searched from the start. The Set overloads
 * build an entry and pass it to Put, which adds it, replaces the one with the same id or ignores
 * an equal one. Version rises when entries are added, replaced, removed or copied in, so comparing
 * it is enough to notice a change.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Uniform values by name. The lookup order is renderer overrides, material, globals, shader defaults.</summary>
[Authored]
public sealed class ShaderValues
{
    [Authored]
    private readonly List<ShaderValue> _values = [];

    /// <summary>Incremented on every change, so that the render device knows when to upload again.</summary>
    internal int Version { get; private set; }

    /// <summary>
    /// The span points into the list's own storage, so finish with it before the next Set, Remove
    /// or CopyFrom.
    /// </summary>
    internal ReadOnlySpan<ShaderValue> All => CollectionsMarshal.AsSpan(_values);

    public void Set(ShaderId id, float value) => Put(new(id, new(value, 0, 0, 0), null));

    public void Set(ShaderId id, Vector4 value) => Put(new(id, value, null));

    public void Set(ShaderId id, Color value) => Put(new(id, new(value.R, value.G, value.B, value.A), null));

    public void Set(ShaderId id, Texture? value)
    {
        // Null leaves no entry behind, so that the next source in the lookup order applies again.
        if (value == null)
            Remove(id);
        else
            Put(new(id, default, value));
    }

    public float GetFloat(ShaderId id) => GetVector(id).X;

    /// <summary>
    /// A missing id gives zeros, as does a texture entry. Use TryGet to tell a stored zero from no
    /// entry.
    /// </summary>
    public Vector4 GetVector(ShaderId id) => Find(id) is var at and >= 0 ? _values[at].Numbers : default;

    public Texture? GetTexture(ShaderId id) => Find(id) is var at and >= 0 ? _values[at].Texture : null;

    public void Remove(ShaderId id)
    {
        if (Find(id) is not (var at and >= 0))
            return;
        _values.RemoveAt(at);
        Version++;
    }

    internal bool TryGet(ShaderId id, out ShaderValue value)
    {
        var at = Find(id);
        value = at >= 0 ? _values[at] : default;
        return at >= 0;
    }

    /// <summary>Whether both hold the same values, so that their renderers can be batched.</summary>
    internal static bool AreSame(ShaderValues? one, ShaderValues? other)
    {
        // Null counts as an empty set. Ids are unique within a set, so with equal counts it is
        // enough to find each entry of one in the other, whatever the order.
        var count = one?._values.Count ?? 0;
        if (count != (other?._values.Count ?? 0))
            return false;
        for (var at = 0; at < count; at++)
            if (!other!.TryGet(one!._values[at].Id, out var theirs) || theirs != one._values[at])
                return false;
        return true;
    }

    internal void CopyFrom(ShaderValues? other)
    {
        _values.Clear();
        if (other != null)
            _values.AddRange(other.All);
        Version++;
    }

    private void Put(ShaderValue value)
    {
        // An equal value returns before the version rises, so setting the same value in every
        // frame causes no new upload.
        var at = Find(value.Id);
        if (at < 0)
            _values.Add(value);
        else if (_values[at] == value)
            return;
        else
            _values[at] = value;
        Version++;
    }

    private int Find(ShaderId id)
    {
        var values = CollectionsMarshal.AsSpan(_values);
        for (var at = 0; at < values.Length; at++)
            if (values[at].Id == id)
                return at;
        return -1;
    }
}
