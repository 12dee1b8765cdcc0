namespace Talvo.Content.Environments;

/// <summary>Materials shared by all streets of an environment.</summary>
internal sealed record StreetMaterials(Texture Atlas, Texture Ground, Texture Ripples)
{
    /// <summary>Draw distance of details, in metres.</summary>
    public const float DetailDrawDistance = 75;

    /// <summary>Draw distance of roads and of the objects on them. Farther away, the environment's background scenery hides them.</summary>
    public const float DrawDistance = 130;

    public Material Scenery { get; } = new(Shaders.Building) { Name = "Scenery", MainTexture = Atlas };
    public Material Details { get; } = MakeDetails(Atlas);
    public Material Reflections { get; } = new(Shaders.Mirror) { Name = "Reflections", MainTexture = Atlas };
    public Material Water { get; } = new(Shaders.Water) { Name = "Water", MainTexture = Ripples };

    /// <summary>Creates the ground material for one street's lightmap.</summary>
    public Material CreateGround(Texture lightmap)
    {
        var material = new Material(Shaders.Ground) { Name = lightmap.Name, MainTexture = Ground };
        material.Values.Set("_EnvTex", lightmap);
        return material;
    }

    private static Material MakeDetails(Texture atlas)
    {
        var material = new Material(Shaders.Detail) { Name = "Details", MainTexture = atlas };
        material.Values.Set("_Sight", DetailDrawDistance);
        return material;
    }
}
