using Korvat.Util.MaterialAnimation;
using Talvo.Art.LaneObjects;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>Materials shared by the lane objects of all environments.</summary>
internal sealed class LaneObjectMaterials : IContentProvider
{
    public Material Obstacle { get; } = new(Shaders.LaneObject) { Name = "Lane objects" };
    public Material SpeedStrip { get; } = new(Shaders.LaneObject) { Name = "Speed strip" };

    /// <summary>The unlit, transparent variant of <see cref="Obstacle"/>.</summary>
    public Material Marking { get; } = new(Shaders.Card) { Name = "Marking" };

    /// <summary>Material of wheels and of vehicles whose paint is chosen at run time.</summary>
    public Material Vehicle { get; } = new(Shaders.Vehicle) { Name = "Vehicle" };
    public Material Coin { get; } = new(Shaders.Metal) { Name = "Coin" };

    /// <summary>Material of loot and birds.</summary>
    public Material Figure { get; } = new(Shaders.Figure) { Name = "Loot" };
    public Material Glow { get; } = new(Shaders.Card) { Name = "Glow" };
    public Material Shadow { get; } = new(Shaders.ObjectShadow) { Name = "Shadow" };

    public async Task AddTo(ContentBuilder content)
    {
        var images = await content.Make(
            "Painting lane objects",
            [LaneObjectAtlas.Image, CoinMatcap.Image, SoftSpriteAtlas.Image, Art.LaneObjects.SpeedStrip.Image],
            paint => paint()
        );
        Obstacle.MainTexture = Marking.MainTexture = Vehicle.MainTexture = Textures.Surface("Lane object atlas", images[0]);
        Coin.MainTexture = Textures.Flat("Studio", images[1]);
        Glow.MainTexture = Shadow.MainTexture = Textures.Surface("Soft cards", images[2]);
        SpeedStrip.MainTexture = Textures.RepeatingSurface("Speed strip", images[3]);
        Vehicle.Values.Set("_Reflection", 0);

        // Spin speed in radians per second, and phase offset per metre of road, which makes rows of coins spin in a wave.
        Coin.Values.Set("_Turning", new Vector4(2.4f, 0.116f, 0, 0));
    }

    /// <summary>Makes the warning lamps of all obstacles pulse while the owner is active. One owner per run is enough.</summary>
    public void AddLampPulse(SceneObject owner)
    {
        const float period = 0.8f;
        var pulse = new SceneObject("Lamp pulse", owner.Transform);
        var renderer = pulse.Add<MeshRenderer>();
        (renderer.SharedMaterial, renderer.Enabled) = (Obstacle, false);
        pulse.Add<MaterialAnimator>().useSharedMaterial = true;
        pulse.Add<MaterialAnimatorFloat>().propertyName = "_LampGlow";
        var glow = Curve.Cycle((0, 0.15f), (period / 2, 2.6f), (period, 0.15f));
        var player = pulse.Add<ClipPlayer>();
        player.PlaysOnEnable = true;
        player.DefaultClip = new()
        {
            Name = "Pulse",
            Length = period,
            Loops = true,
            Tracks = { ClipTrack.Of<MaterialAnimatorFloat>("", nameof(MaterialAnimatorFloat.value), glow) },
        };
    }
}
