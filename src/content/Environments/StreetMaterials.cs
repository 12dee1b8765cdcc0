namespace Talvo.Content.Environments;

/// <summary>What all streets of an environment are painted with.</summary>
internal sealed record StreetMaterials(Texture Atlas, Texture Ground, Texture Ripples)
{
    public Material Scenery { get; } = new(Shaders.Building) { Name = "Scenery", MainTexture = Atlas };
    public Material Reflections { get; } = new(Shaders.Mirror) { Name = "Reflections", MainTexture = Atlas };
    public Material Water { get; } = new(Shaders.Water) { Name = "Water", MainTexture = Ripples };

    /// <summary>The ground carries baked light of its own in each piece.</summary>
    public Material GroundUnder(Texture light)
    {
        var material = new Material(Shaders.Ground) { Name = light.Name, MainTexture = Ground };
        material.Values.Set("_EnvTex", light);
        return material;
    }
}
