/*
 * Clones in two passes around _copies, which maps each original to its copy. CopyTree first makes
 * all objects and components, then fills their fields, so that a reference to a part later in the
 * hierarchy already finds its clone. CopyAsset copies a single record and then its binary content.
 * The map is never emptied and also serves Get after CopyTree, so each clone needs a new instance.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>
/// Clones one hierarchy or asset. It deep-copies the serialized fields and remaps references within the hierarchy to the clone; other
/// fields keep their constructor values.
/// </summary>
internal sealed class ObjectCloner
{
    /// <summary>
    /// Shared by all cloners, since the answer depends only on the type. A struct of three floats
    /// is plain; one that holds a list is not.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, bool> Plain = new();
    /// <summary>
    /// Compares by reference, so that two distinct records with equal contents get a copy each.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>The clone is not in any scene yet.</summary>
    public SceneObject CopyTree(SceneObject original)
    {
        var root = MakeObjects(original);
        // Loops over a snapshot, because CopyFields adds nested records to the map. Those have
        // their own fields filled by CopyRecord.
        foreach (var (part, copy) in _copies.ToArray())
            CopyFields(part, copy);
        return root;
    }

    public StageObject CopyAsset(StageObject original)
    {
        var copy = (StageObject)CopyRecord(original);
        if (original is IBinaryAsset binary)
        {
            var bytes = binary.ToBytes();
            ((IBinaryAsset)copy).ReadFrom(() => bytes);
        }
        return copy;
    }

    /// <summary>Returns the clone of a component of the hierarchy.</summary>
    public Component Get(Component original) => (Component)_copies[original];

    private SceneObject MakeObjects(SceneObject original)
    {
        var copy = SceneObject.Template(original.Name, original.Transform is RectTransform);
        _copies.Add(original, copy);
        _copies.Add(original.Transform, copy.Transform);
        foreach (var component in original.Components)
        {
            // Template has already made the transform, which was mapped above.
            if (component.IsDestroyed || component == original.Transform)
                continue;
            var clone = (Component)SerializedType.Of(component.GetType()).Create();
            copy.Attach(clone);
            _copies.Add(component, clone);
        }
        foreach (var child in original.Transform.ChildList)
        {
            if (!child.IsDestroyed)
                MakeObjects(child.SceneObject).Transform.SetParent(copy.Transform, keepWorldPose: false);
        }
        return copy;
    }

    private void CopyFields(object original, object copy)
    {
        foreach (var field in SerializedFields.Of(original.GetType()))
        {
            var value = field.GetValue(original);
            field.SetValue(copy, IsPlain(field.FieldType) ? value : CopyValue(value));
        }
    }

    private object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or string or Type:
                return value;
            case StageObject obj:
                // A reference to something outside the hierarchy, such as a shared asset, is not
                // in the map and stays as it is.
                return _copies.GetValueOrDefault(obj, obj);
            case Array array:
                var elements = (Array)array.Clone();
                for (var i = 0; i < elements.Length; i++)
                    elements.SetValue(CopyValue(array.GetValue(i)), i);
                return elements;
            case IDictionary map:
                // Keys are reused as they are; only the values are copied.
                var entries = (IDictionary)Activator.CreateInstance(map.GetType())!;
                foreach (DictionaryEntry entry in map)
                    entries.Add(entry.Key, CopyValue(entry.Value));
                return entries;
            case IList list:
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    items.Add(CopyValue(item));
                return items;
            case var plain when IsPlain(plain.GetType()):
                return plain;
            default:
                return CopyRecord(value);
        }
    }

    private object CopyRecord(object original)
    {
        // Two fields that share one record also share its copy.
        if (_copies.TryGetValue(original, out var known))
            return known;
        var copy = SerializedType.Of(original.GetType()).Create();
        // Must come before CopyFields: a record that leads back to itself then finds its copy
        // instead of recursing forever. Value types are left out, as they have no identity to
        // preserve.
        if (!copy.GetType().IsValueType)
            _copies.Add(original, copy);
        CopyFields(original, copy);
        return copy;
    }

    /// <summary>Whether a shallow copy of the type's values is sufficient.</summary>
    private static bool IsPlain(Type type) =>
        Plain.GetOrAdd(
            type,
            static type =>
                type.IsPrimitive
                || type.IsEnum
                || type == typeof(string)
                || type == typeof(Type)
                || type.IsValueType
                    && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                        .All(field => IsPlain(field.FieldType))
        );
}
