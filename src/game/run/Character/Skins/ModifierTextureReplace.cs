using Stage;

namespace Talvo.Character;

/// <summary>Replaces the material of one part of the model.</summary>
[Authored]
public class ModifierTextureReplace : IModifier
{
    public uint CollectionID;
    public Renderer Renderer = null!;
    public Material Material = null!;

    public uint GetCollectionID() => CollectionID;

    public void Apply() => Renderer.SharedMaterial = Material;
}
