using Talvo.Art.LaneObjects;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>Materials shared by the lane objects of all environments.</summary>
internal sealed class LaneObjectMaterials : IContent
{
    public Material Obstacle { get; } = new(Shaders.Building) { Name = "Lane objects" };
    public Material Coin { get; } = new(Shaders.Metal) { Name = "Coin" };

    /// <summary>Material of loot and birds.</summary>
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

        // Spin speed in radians per second, and phase offset per metre of road, which makes rows of coins spin in a wave.
        Coin.Values.Set("_Turning", new Vector4(2.4f, 0.116f, 0, 0));
    }
}
