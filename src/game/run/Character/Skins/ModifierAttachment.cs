using Stage;

namespace Talvo.Character;

/// <summary>Puts something on.</summary>
[Authored]
public class ModifierAttachment : IModifier
{
    public uint CollectionID;
    public SceneObject Attachment = null!;
    public Transform Parent = null!;

    public uint GetCollectionID() => CollectionID;

    public void Apply() => Objects.Copy(Attachment, Parent).Transform.ResetLocalPose();
}
