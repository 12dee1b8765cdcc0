/*
 * Gives the objects and components of a hierarchy text ids and finds them again. The constructor
 * walks the hierarchy once, so the ids describe its shape at that moment. At expects a list in the
 * same depth-first order, which the deserializer gets by creating objects in the order they were
 * stored.
 */
using System.Globalization;

namespace Stage;

/// <summary>
/// Numbers the objects of a hierarchy depth first, so that references into it can be serialized: "#3" is the fourth object, "#3.1" its
/// second component.
/// </summary>
internal sealed class HierarchyIds
{
    private readonly Dictionary<StageObject, string> _ids = new(ReferenceEqualityComparer.Instance);

    public HierarchyIds(SceneObject root) => Add(root);

    public List<SceneObject> Objects { get; } = [];

    /// <summary>
    /// Null for an object outside the hierarchy, by which the serializer tells foreign references
    /// from local ones.
    /// </summary>
    public string? Of(StageObject obj) => _ids.GetValueOrDefault(obj);

    /// <exception cref="InvalidDataException">The hierarchy has no object with that id.</exception>
    public static StageObject At(IReadOnlyList<SceneObject> objects, ReadOnlySpan<char> id)
    {
        var dot = id.IndexOf('.');
        var number = dot < 0 ? id[1..] : id[1..dot];
        // NumberStyles.None allows digits only, so a sign is rejected and the index cannot be
        // negative.
        if (!int.TryParse(number, NumberStyles.None, null, out var index) || index >= objects.Count)
            throw new InvalidDataException($"The hierarchy has no object with the id '{id}'.");
        if (dot < 0)
            return objects[index];
        if (!int.TryParse(id[(dot + 1)..], NumberStyles.None, null, out var component) || component >= objects[index].Components.Count)
            throw new InvalidDataException($"The hierarchy has no object with the id '{id}'.");
        return objects[index].Components[component];
    }

    public static SceneObject RootOf(StageObject part)
    {
        var transform = part is SceneObject obj ? obj.Transform : ((Component)part).Transform;
        while (transform.Parent is { } parent)
            transform = parent;
        return transform.SceneObject;
    }

    private void Add(SceneObject obj)
    {
        // The count before adding is the index, so the root is "#0" and a child's whole subtree is
        // numbered before its next sibling.
        var id = $"#{Objects.Count}";
        _ids[obj] = id;
        Objects.Add(obj);
        for (var i = 0; i < obj.Components.Count; i++)
            _ids[obj.Components[i]] = $"{id}.{i}";
        foreach (var child in obj.Transform.Children)
            Add(child.SceneObject);
    }
}
