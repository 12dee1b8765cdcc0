using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;

namespace Talvo.Content.Cinematics;

/// <summary>The one-shot effects that cinematics share.</summary>
internal sealed class CinematicEffects : IContentProvider
{
    /// <summary>A thud and a puff of dust.</summary>
    public Effect Landing { get; private set; } = null!;

    /// <summary>A whoosh and a puff of dust, for the start of a sprint or a jump.</summary>
    public Effect TakeOff { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var factory = await content.Of<EffectFactory>();
        Landing = factory.Make("Landing", GameSound.Land, Emitter.Dust(16));
        TakeOff = factory.Make("Take-off", GameSound.Whoosh, Emitter.Dust(8));
    }
}
