using Stage;

namespace Talvo.Character;

/// <summary>Paints a part of the model anew.</summary>
[Authored]
public class ModifierTextureReplace : IModifier
{
    public uint CollectionID;
    public Renderer Renderer = null!;
    public Material Material = null!;

    public uint GetCollectionID() => CollectionID;

    public void Apply() => Renderer.SharedMaterial = Material;
}
