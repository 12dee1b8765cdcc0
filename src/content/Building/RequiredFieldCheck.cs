using System.Collections;
using System.Reflection;

namespace Talvo.Content.Building;

/// <summary>Finds serialized fields that are declared non-nullable and were left unset.</summary>
internal sealed class RequiredFieldCheck
{
    private readonly NullabilityInfoContext _nullability = new();
    private readonly List<string> _errors = [];

    /// <exception cref="InvalidDataException">Fields are unset; the message names each with its template or asset.</exception>
    public static void Run(IEnumerable<StageObject> assets)
    {
        var check = new RequiredFieldCheck();
        foreach (var asset in assets)
            if (asset is SceneObject template)
                check.CheckHierarchy(template, template.Name);
            else
                check.CheckFields(asset, asset.Name);
        if (check._errors.Count > 0)
            throw new InvalidDataException(string.Join('\n', check._errors.Distinct()));
    }

    private void CheckHierarchy(SceneObject obj, string path)
    {
        foreach (var component in obj.Components)
            CheckFields(component, path);
        foreach (var child in obj.Transform.Children)
            CheckHierarchy(child.SceneObject, $"{path}/{child.Name}");
    }

    private void CheckFields(object owner, string path)
    {
        foreach (var field in SerializedFields.Of(owner.GetType()))
        {
            if (field.FieldType.IsValueType)
                continue;
            if (field.GetValue(owner) is { } value)
                CheckValue(value, path);
            else if (IsRequired(field))
                _errors.Add($"{path}: {owner.GetType().Name}.{SerializedFields.NameOf(field)} is not set.");
        }
    }

    /// <summary>A property with a private setter is run-time state that is serialized for cloning; content cannot set it.</summary>
    private bool IsRequired(FieldInfo field) =>
        _nullability.Create(field).WriteState == NullabilityState.NotNull
        && field.DeclaringType!.GetProperty(SerializedFields.NameOf(field))?.SetMethod is not { IsPrivate: true };

    /// <summary>Descends into inline data. References to other objects and assets are checked where those are listed.</summary>
    private void CheckValue(object? value, string path)
    {
        switch (value)
        {
            case null or string or ValueType or Type or StageObject:
            case Array array when array.GetType().GetElementType()!.IsValueType:
                break;
            case IEnumerable items:
                foreach (var item in items is IDictionary map ? map.Values : items)
                    CheckValue(item, path);
                break;
            default:
                CheckFields(value, path);
                break;
        }
    }
}
