using Talvo.Art;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Cinematics;

/// <summary>The one-shot effects that cinematics share.</summary>
internal sealed class CinematicEffects : IContentProvider
{
    private static readonly Emitter Clouds = new(ParticleSprite.Puff, Dust.Fade(0.85f), Dust.Fade(0))
    {
        Count = 16,
        Speed = 2.2f,
        Lifetime = 0.55f,
        Size = 0.3f,
        Sizes = [0.5f, 1.7f],
        Shape = ParticleShape.Cone,
        Angle = 80,
        ShapeSize = new(0.3f),
        Position = new(0, 0.1f, 0),
        Rotation = new(-90, 0, 0),
    };

    /// <summary>A thud and a ring of dust.</summary>
    public Effect Landing { get; private set; } = null!;

    /// <summary>A whoosh and a puff of dust, for the start of a sprint or a jump.</summary>
    public Effect TakeOff { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var factory = await content.Of<EffectFactory>();
        Landing = factory.Make("Landing", GameSound.Land, Clouds);
        TakeOff = factory.Make("Take-off", GameSound.Whoosh, Clouds with { Count = 8, Speed = 1.4f });
    }
}
