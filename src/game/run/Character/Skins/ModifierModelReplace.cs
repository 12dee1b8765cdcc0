/*
 * Swaps a model part by instantiating the new one beside the old one and hiding the old one.
 */
using Stage;

namespace Talvo.Character;

/// <summary>Replaces one part of the model with another.</summary>
[Authored]
public class ModifierModelReplace : IModifier
{
    public uint CollectionID;
    public SceneObject Old = null!;
    public SceneObject New = null!;

    public uint GetCollectionID() => CollectionID;

    public void Apply()
    {
        var replacement = Objects.Instantiate(New, Old.Transform.Parent).Transform;
        // Both parts share a parent, so the local pose can be copied directly. The scale is not
        // copied.
        replacement.LocalPosition = Old.Transform.LocalPosition;
        replacement.LocalRotation = Old.Transform.LocalRotation;
        Old.IsActive = false;
    }
}
