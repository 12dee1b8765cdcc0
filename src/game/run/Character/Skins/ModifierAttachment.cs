/*
 * Adds an extra object to the model by instantiating it under the chosen parent. Each call to
 * Apply adds another instance.
 */
using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>Attaches an object to the model.</summary>
[Authored]
public class ModifierAttachment : IModifier
{
    public uint CollectionID;
    public SceneObject Attachment = null!;
    public Transform Parent = null!;

    public uint GetCollectionID() => CollectionID;

    public void Apply()
    {
        var attached = Objects.Instantiate(Attachment, Parent).Transform;
        // Clearing the local pose lines the object up with its parent, whatever pose the source
        // had.
        attached.LocalPosition = default;
        attached.LocalRotation = Quaternion.Identity;
    }
}
