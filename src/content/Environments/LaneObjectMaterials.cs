using Talvo.Art.LaneObjects;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>What all lane objects are painted with, in every environment.</summary>
internal sealed class LaneObjectMaterials : IContent
{
    public Material Obstacle { get; } = new(Shaders.Building) { Name = "Lane objects" };
    public Material Coin { get; } = new(Shaders.Metal) { Name = "Coin" };

    /// <summary>Loot and helpers.</summary>
    public Material Figure { get; } = new(Shaders.Figure) { Name = "Loot" };
    public Material Glow { get; } = new(Shaders.Card) { Name = "Glow" };
    public Material Shadow { get; } = new(Shaders.ObjectShadow) { Name = "Shadow" };

    public async Task AddTo(ContentBuilder content)
    {
        var pictures = await content.Make(
            "Painting lane objects",
            [LaneObjectAtlas.Picture, Studio.Picture, SoftCards.Picture],
            paint => paint()
        );
        Obstacle.MainTexture = Pictures.Surface("Lane object atlas", pictures[0]);
        Coin.MainTexture = Pictures.Flat("Studio", pictures[1]);
        Glow.MainTexture = Shadow.MainTexture = Pictures.Surface("Soft cards", pictures[2]);

        // Radians a second, and how much farther each metre of the road is turned: rows of coins turn like a wave.
        Coin.Values.Set("_Turning", new Vector4(2.4f, 0.116f, 0, 0));
    }
}
