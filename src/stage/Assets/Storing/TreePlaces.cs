/*
 * Gives each object and component of a hierarchy a short textual place, and finds the part for
 * such a place again. The writer builds an instance from the root and asks Of for places; the
 * reader needs only the static At with its own list of objects. Both sides agree as long as the
 * objects are stored in the order of Objects and the components keep their order.
 */
using System.Globalization;

namespace Stage;

/// <summary>
/// Numbers the objects of a hierarchy depth first, so that references into it can be serialized: "#3" is the fourth object, "#3.1" its
/// second component.
/// </summary>
internal sealed class TreePlaces
{
    private readonly Dictionary<StageObject, string> _places = new(ReferenceEqualityComparer.Instance);

    public TreePlaces(SceneObject root) => Add(root);

    public List<SceneObject> Objects { get; } = [];

    /// <summary>
    /// Null for anything outside the hierarchy, which makes the writer fall back to an asset
    /// address.
    /// </summary>
    public string? Of(StageObject thing) => _places.GetValueOrDefault(thing);

    /// <exception cref="InvalidDataException">The hierarchy has no object with that id.</exception>
    public static StageObject At(IReadOnlyList<SceneObject> objects, ReadOnlySpan<char> place)
    {
        var dot = place.IndexOf('.');
        var number = dot < 0 ? place[1..] : place[1..dot];
        // NumberStyles.None accepts digits only, so signs and spaces are rejected and the index
        // can't be negative.
        if (!int.TryParse(number, NumberStyles.None, null, out var index) || index >= objects.Count)
            throw new InvalidDataException($"The hierarchy has no object with the id '{place}'.");
        if (dot < 0)
            return objects[index];
        if (!int.TryParse(place[(dot + 1)..], NumberStyles.None, null, out var component) || component >= objects[index].Components.Count)
            throw new InvalidDataException($"The hierarchy has no object with the id '{place}'.");
        return objects[index].Components[component];
    }

    public static SceneObject RootOf(StageObject part)
    {
        var transform = part is SceneObject thing ? thing.Transform : ((Component)part).Transform;
        while (transform.Parent is { } parent)
            transform = parent;
        return transform.SceneObject;
    }

    private void Add(SceneObject thing)
    {
        // The count before adding is the index. A root with children A and B, where A has a child
        // C, gives root #0, A #1, C #2 and B #3.
        var place = $"#{Objects.Count}";
        _places[thing] = place;
        Objects.Add(thing);
        for (var i = 0; i < thing.Components.Count; i++)
            _places[thing.Components[i]] = $"{place}.{i}";
        foreach (var child in thing.Transform.Children)
            Add(child.SceneObject);
    }
}
