using Stage;

namespace Talvo.Rendering;

/// <summary>Gives a renderer one of several materials. The <see cref="ShadowmapSetter"/> on the same object runs it.</summary>
public sealed class RandomMaterial : Script
{
    public Renderer targetRenderer = null!;
    public List<Material> materialList = [];

    public void Run() => targetRenderer.SharedMaterial = materialList[CosmeticRandom.Generator.Next(materialList.Count)];
}
