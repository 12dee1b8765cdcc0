using Talvo.Art.LaneObjects;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>Materials shared by the lane objects of all environments.</summary>
internal sealed class LaneObjectMaterials : IContentProvider
{
    public Material Obstacle { get; } = new(Shaders.LaneObject) { Name = "Lane objects" };
    public Material Coin { get; } = new(Shaders.Metal) { Name = "Coin" };

    /// <summary>Material of loot and birds.</summary>
    public Material Figure { get; } = new(Shaders.Figure) { Name = "Loot" };
    public Material Glow { get; } = new(Shaders.Card) { Name = "Glow" };
    public Material Shadow { get; } = new(Shaders.ObjectShadow) { Name = "Shadow" };

    public async Task AddTo(ContentBuilder content)
    {
        var images = await content.Make(
            "Painting lane objects",
            [LaneObjectAtlas.Image, CoinMatcap.Image, SoftSpriteAtlas.Image],
            paint => paint()
        );
        Obstacle.MainTexture = Textures.Surface("Lane object atlas", images[0]);
        Coin.MainTexture = Textures.Flat("Studio", images[1]);
        Glow.MainTexture = Shadow.MainTexture = Textures.Surface("Soft cards", images[2]);

        // Spin speed in radians per second, and phase offset per metre of road, which makes rows of coins spin in a wave.
        Coin.Values.Set("_Turning", new Vector4(2.4f, 0.116f, 0, 0));
    }
}
